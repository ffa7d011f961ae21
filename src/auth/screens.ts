import type { ScreenLoaders } from '@/frame/navigation/screens';

export const authScreens: ScreenLoaders = {
  WelcomeScreen: () => import('./login/WelcomeScreen'),
  LoginScreen: () => import('./login/LoginScreen'),
  RegisterScreen: () => import('./login/register/RegisterScreen'),
  RelogScreen: () => import('./login/RelogScreen'),
  ResetPasswordScreen: () => import('./login/reset/ResetPasswordScreen'),
  OidcScreen: () => import('./login/OidcScreen'),
  ChangeEmailScreen: () => import('./login/ChangeEmailScreen'),
  TosScreen: () => import('./login/TosScreen'),

  TwoFactorConfirmationScreen: () => import('./codes/TwoFactorConfirmationScreen'),
  InitialEmailVerificationScreen: () => import('./codes/InitialEmailVerificationScreen'),
  VerifyEmailScreen: () => import('./codes/VerifyEmailScreen'),

  MultiUserScreen: () => import('./accounts/MultiUserScreen'),
  PasswordConfirmScreen: () => import('./security/PasswordConfirmScreen'),
  RecoveryCodeUsedScreen: () => import('./security/RecoveryCodeUsedScreen'),
  PhoneValidationScreen: () => import('./phone/PhoneValidationScreen'),

  MandatoryOnboardingStack: () => import('./onboarding/first/MandatoryOnboardingStack'),
  OnboardingScreen: () => import('./onboarding/progress/OnboardingScreen'),
  SelectHashtagsScreen: () => import('./onboarding/steps/SelectHashtagsScreen'),
  SetupChannelScreen: () => import('./onboarding/steps/SetupChannelScreen'),
  VerifyUniquenessScreen: () => import('./onboarding/steps/VerifyUniquenessScreen'),
  SuggestedChannelsScreen: () => import('./onboarding/steps/SuggestedChannelsScreen'),
  SuggestedGroupsScreen: () => import('./onboarding/steps/SuggestedGroupsScreen'),
};
