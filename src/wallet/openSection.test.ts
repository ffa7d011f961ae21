/*
 * Runs pairs of currency and section through `openSection` and checks the wallet's tab and the
 * options of both tab stores. Each case has fresh stores, so an option that was not touched shows
 * its default: 'rewards' for tokens, 'settings' for dollars.
 */
import '@/registerServices';
import { createStores } from '@/models/stores/createStores';
import { createTokensTabStore } from './createTokensTabStore';
import { createUsdTabStore } from './createUsdTabStore';
import { createWalletStore } from './createWalletStore';
import { openSection } from './openSection';

test.each([
  ['cash', 'settings', 'usd', 'rewards', 'settings'],
  ['cash', 'earnings', 'usd', 'rewards', 'earnings'],
  ['cash', 'rewards', 'usd', 'rewards', 'settings'],
  ['usd', 'earnings', 'usd', 'rewards', 'earnings'],
  ['usd', 'balance', 'tokens', 'balance', 'settings'],
  ['tokens', 'transactions', 'tokens', 'transactions', 'settings'],
  ['tokens', 'overview', 'tokens', 'rewards', 'settings'],
  ['tokens', undefined, 'credits', 'rewards', 'settings'],
  [undefined, 'earnings', 'credits', 'rewards', 'settings'],
])('%s/%s opens the tab %s', (currency, section, tab, tokensOption, usdOption) => {
  const { wallet } = createStores({ wallet: createWalletStore }).stores;
  // Complete requests end on 'usd' or 'tokens', so 'credits' afterwards shows that a request with
  // a part missing left the tab alone.
  wallet.setCurrent('credits');
  const tokensTab = createTokensTabStore(wallet);
  const usdTab = createUsdTabStore();
  openSection({ currency, section }, { wallet, tokensTab, usdTab });
  expect([wallet.currency, tokensTab.option, usdTab.option]).toEqual([
    tab,
    tokensOption,
    usdOption,
  ]);
});
