/*
 * Describes the wallet's screens to the navigation twice: as types, by merging their parameters
 * into the shared `Screens` interface, and as loaders that import the screens. A new screen
 * belongs in both lists under the same name.
 */
import type { ScreenLoaders } from '@/frame/navigation/screens';
import type { WalletStore } from './createWalletStore';

declare module '@/frame/navigation/routes' {
  interface Screens {
    Wallet: { currency?: string; section?: string } | undefined;
    /** In seconds since 1970. */
    CreditTransactions: { guid: string; expiresAt: number };
    WalletWithdrawal: undefined;
    EarnModal: undefined;
    /**
     * Can carry the store itself, not an id, as can the next two; it may also be left out.
     */
    ReceiverAddressScreen: { walletStore: WalletStore } | undefined;
    BtcAddressScreen: { walletStore: WalletStore } | undefined;
    BankInfoScreen: { walletStore: WalletStore } | undefined;
    GifCardClaim: { code: string };
    Analytics: { type?: string; subtype?: string } | undefined;
    AffiliateProgram: undefined;
  }
}

/**
 * Each import sits in a function, so a screen's module is not requested from here until its loader
 * runs.
 */
export const walletScreens = {
  AffiliateProgram: () => import('./affiliate/AffiliateProgramScreen'),
  Analytics: () => import('./analytics/AnalyticsScreen'),
  BankInfoScreen: () => import('./cash/bank/BankInfoScreen'),
  BtcAddressScreen: () => import('./tokens/BtcAddressScreen'),
  CreditTransactions: () => import('./credits/CreditTransactionsScreen'),
  EarnModal: () => import('./earn/EarnModal'),
  GifCardClaim: () => import('./credits/GifCardClaimScreen'),
  ReceiverAddressScreen: () => import('./tokens/ReceiverAddressScreen'),
  Wallet: () => import('./WalletStack'),
  WalletWithdrawal: () => import('./earn/WalletWithdrawal'),
} satisfies ScreenLoaders;
