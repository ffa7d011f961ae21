import type { ScreenLoaders } from '@/frame/navigation/screens';
import type { WalletStore } from './createWalletStore';

declare module '@/frame/navigation/routes' {
  interface Screens {
    Wallet: { currency?: string; section?: string } | undefined;
    /** In seconds since 1970. */
    CreditTransactions: { guid: string; expiresAt: number };
    WalletWithdrawal: undefined;
    EarnModal: undefined;
    ReceiverAddressScreen: { walletStore: object };
    BtcAddressScreen: { walletStore: object };
    BankInfoScreen: { walletStore: WalletStore } | undefined;
    GifCardClaim: { code: string };
    Analytics: { type?: string; subtype?: string } | undefined;
    AffiliateProgram: undefined;
  }
}

export const walletScreens: ScreenLoaders = {
  AffiliateProgram: () => import('./affiliate/AffiliateProgramScreen'),
  Analytics: () => import('./analytics/AnalyticsScreen'),
  EarnModal: () => import('./earn/EarnModal'),
  BankInfoScreen: () => import('./cash/bank/BankInfoScreen'),
  Wallet: () => import('./WalletStack'),
  WalletWithdrawal: () => import('./earn/WalletWithdrawal'),
};
