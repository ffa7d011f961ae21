import { tokenExchange } from '../../../build.config';

export type SwapAction = 'swap' | 'add';

/** Where the network's token is bought, or put into the pool that others buy from. */
export const getUniSwapURL = (action: SwapAction, tokenAddress: string): string =>
  action === 'swap'
    ? `${tokenExchange}#/swap?outputCurrency=${tokenAddress}`
    : `${tokenExchange}#/${action}/ETH/${tokenAddress}`;
