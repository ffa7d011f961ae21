import type { ScreenLoaders } from '@/frame/navigation/screens';

declare module '@/frame/navigation/routes' {
  interface Screens {
    Wallet: { currency?: string; section?: string } | undefined;
    /** In seconds since 1970. */
    CreditTransactions: { guid: string; expiresAt: number };
    WalletWithdrawal: undefined;
    EarnModal: undefined;
    ReceiverAddressScreen: { walletStore: object };
    BtcAddressScreen: { walletStore: object };
    BankInfoScreen: { walletStore: object };
    GifCardClaim: { code: string };
    Analytics: { type?: string; subtype?: string } | undefined;
    AffiliateProgram: undefined;
  }
}

export const walletScreens: ScreenLoaders = {
  AffiliateProgram: () => import('./affiliate/AffiliateProgramScreen'),
  Analytics: () => import('./analytics/AnalyticsScreen'),
  EarnModal: () => import('./earn/EarnModal'),
  Wallet: () => import('./WalletStack'),
  WalletWithdrawal: () => import('./earn/WalletWithdrawal'),
};
