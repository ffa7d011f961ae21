import type { ScreenLoaders } from '@/frame/navigation/screens';

export const authScreens: ScreenLoaders = {
  WelcomeScreen: () => import('./login/WelcomeScreen'),
  LoginScreen: () => import('./login/LoginScreen'),
  RegisterScreen: () => import('./login/register/RegisterScreen'),
  RelogScreen: () => import('./login/RelogScreen'),
  ResetPasswordScreen: () => import('./login/reset/ResetPasswordScreen'),
  ChangeEmailScreen: () => import('./login/ChangeEmailScreen'),
  TosScreen: () => import('./login/TosScreen'),

  TwoFactorConfirmationScreen: () => import('./codes/TwoFactorConfirmationScreen'),
  InitialEmailVerificationScreen: () => import('./codes/InitialEmailVerificationScreen'),
  VerifyEmailScreen: () => import('./codes/VerifyEmailScreen'),

  MultiUserScreen: () => import('./accounts/MultiUserScreen'),
};
