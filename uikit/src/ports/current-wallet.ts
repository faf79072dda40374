import { createPort } from '@/utils/createPort';

/** What the kit needs to know of the wallet on screen. */
export interface KitWallet {
  isTestnet: boolean;
  isWatchOnly: boolean;
}

export const currentWalletPort = createPort<() => KitWallet | null>('currentWallet', () => null);
