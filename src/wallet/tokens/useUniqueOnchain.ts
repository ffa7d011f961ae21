import type { ApiFetchStore } from '@/network/rest/ApiFetchStore';
import { useApiFetch } from '@/network/rest/useApiFetch';

interface OnchainWallet {
  address?: string;
  /** No other member has connected it. */
  unique?: boolean;
}

export type UniqueOnchainStore = Pick<ApiFetchStore<OnchainWallet>, 'result' | 'loading'>;

/** Whether the member has connected an on-chain wallet. */
export const useUniqueOnchain = (): UniqueOnchainStore =>
  useApiFetch<OnchainWallet>('api/v3/blockchain/unique-onchain', {
    updateState: (reply) => reply,
  });

export const isConnected = ({ result }: UniqueOnchainStore): boolean =>
  Boolean(result?.address && result.unique);
