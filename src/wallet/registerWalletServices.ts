/*
 * Registers the factory of the wallet store under `wallet`.
 */
import { registerStores } from '@/models/stores/StoresProvider';

import { createWalletStore } from './createWalletStore';

export function registerWalletServices(): void {
  registerStores({ wallet: createWalletStore });
}
