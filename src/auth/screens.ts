/*
 * Declares the params that the sign-in, verification and onboarding routes take, and maps route
 * names to loaders for the screens behind them. The declarations serve the compiler alone;
 * authScreens is the value that exists at run time. A loader does nothing until it is called, so a
 * screen behind import() costs nothing before it is first needed. A route is tied to its screen by
 * name, so a renaming has to reach both halves.
 */
import type { ScreenLoaders } from '@/frame/navigation/screens';

// Part of the start: the first that a visitor sees.
import * as welcomeScreen from './login/WelcomeScreen';

/**
 * Interfaces of one name merge, so this adds to the app's Screens rather than replacing it, and
 * other modules can do the same. A route typed undefined takes no params; a union with undefined
 * lets the caller leave them out.
 */
declare module '@/frame/navigation/routes' {
  interface Screens {
    Welcome: undefined;
    MultiUserLogin: undefined;
    MultiUserRegister: undefined;
    MultiUserScreen: undefined;
    OidcLogin: { loginUrl: string };
    ResetPassword: { username?: string; code?: string } | undefined;
    RelogScreen: { sessionIndex?: number; onLogin?: () => void; onCancel?: () => void } | undefined;
    TwoFactorConfirmation: {
      /** Answers the challenge; an empty code asks for a new one. */
      onConfirm: (code: string) => Promise<unknown>;
      onCancel: () => void;
      mfaType: 'sms' | 'email' | 'totp';
      /** The code that has just been refused. */
      oldCode?: string;
      /** The member's name where a recovery code will do too. */
      showRecovery?: string | false;
      title?: string;
    };
    PasswordConfirmation: { title?: string; onConfirm: (password: string) => void };
    RecoveryCodeUsedScreen: undefined;
    PhoneValidation: { onConfirm?: () => void; onCancel?: () => void; description?: string };
    ChangeEmail: { onSubmit?: () => void } | undefined;
    VerifyEmail: undefined;
    TosScreen: undefined;
    Onboarding: undefined;
    SelectHashtags: undefined;
    SetupChannel: undefined;
    VerifyUniqueness: undefined;
    SuggestedChannel: undefined;
    SuggestedGroups: undefined;
  }
}

/**
 * Checked with satisfies rather than annotated, so that the type keeps these exact keys.
 */
export const authScreens = {
  // The module is already in memory through the import above; the async wrapper only gives it the
  // promise shape of the import() loaders.
  Welcome: async () => welcomeScreen,
  MultiUserLogin: () => import('./login/LoginScreen'),
  MultiUserRegister: () => import('./login/register/RegisterScreen'),
  RelogScreen: () => import('./login/RelogScreen'),
  ResetPassword: () => import('./login/reset/ResetPasswordScreen'),
  OidcLogin: () => import('./login/OidcScreen'),
  ChangeEmail: () => import('./login/ChangeEmailScreen'),
  TosScreen: () => import('./login/TosScreen'),

  TwoFactorConfirmation: () => import('./codes/TwoFactorConfirmationScreen'),
  InitialEmailVerificationScreen: () => import('./codes/InitialEmailVerificationScreen'),
  VerifyEmail: () => import('./codes/VerifyEmailScreen'),

  MultiUserScreen: () => import('./accounts/MultiUserScreen'),
  PasswordConfirmation: () => import('./security/PasswordConfirmScreen'),
  RecoveryCodeUsedScreen: () => import('./security/RecoveryCodeUsedScreen'),
  PhoneValidation: () => import('./phone/PhoneValidationScreen'),

  MandatoryOnboardingStack: () => import('./onboarding/first/MandatoryOnboardingStack'),
  Onboarding: () => import('./onboarding/progress/OnboardingScreen'),
  SelectHashtags: () => import('./onboarding/steps/SelectHashtagsScreen'),
  SetupChannel: () => import('./onboarding/steps/SetupChannelScreen'),
  VerifyUniqueness: () => import('./onboarding/steps/VerifyUniquenessScreen'),
  SuggestedChannel: () => import('./onboarding/steps/SuggestedChannelsScreen'),
  SuggestedGroups: () => import('./onboarding/steps/SuggestedGroupsScreen'),
} satisfies ScreenLoaders;
