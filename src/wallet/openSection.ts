/*
 * Moves the wallet to the place that a route's parameters name, setting the currency on the wallet
 * store first and then the option on a tab's store.
 */
import type { RouteParams } from '@/frame/navigation/routes';
import type { TokensTabStore } from './createTokensTabStore';
import type { UsdSection, UsdTabStore } from './createUsdTabStore';
import type { WalletStore } from './createWalletStore';

const USD_SECTIONS: readonly string[] = ['earnings', 'transactions', 'settings'];
const TOKENS_SECTIONS = [...USD_SECTIONS, 'rewards', 'balance'];

interface WalletStores {
  wallet: WalletStore;
  tokensTab: TokensTabStore;
  usdTab: UsdTabStore;
}

/** Opens what a link, a notification or another screen has asked for. */
export function openSection(
  { currency, section }: NonNullable<RouteParams['Wallet']> = {},
  { wallet, tokensTab, usdTab }: WalletStores,
): void {
  // Both parts are needed; with either missing, no store is touched.
  if (!currency || !section) return;
  // Notifications name the tab in their own way.
  const isCash = currency === 'cash' || (currency === 'usd' && section === 'earnings');
  // So 'usd' with 'earnings' opens the dollars, but 'usd' with 'balance' the tokens.
  wallet.setCurrent(isCash ? 'usd' : 'tokens');
  if (isCash && USD_SECTIONS.includes(section)) usdTab.setOption(section as UsdSection);
  else if (TOKENS_SECTIONS.includes(section)) tokensTab.setOption(section);
}
