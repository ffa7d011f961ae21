import type { ScreenLoaders } from '@/frame/navigation/screens';

export const authScreens: ScreenLoaders = {
  WelcomeScreen: () => import('./login/WelcomeScreen'),
  LoginScreen: () => import('./login/LoginScreen'),
  RelogScreen: () => import('./login/RelogScreen'),

  TwoFactorConfirmationScreen: () => import('./codes/TwoFactorConfirmationScreen'),
  InitialEmailVerificationScreen: () => import('./codes/InitialEmailVerificationScreen'),
  VerifyEmailScreen: () => import('./codes/VerifyEmailScreen'),
};
