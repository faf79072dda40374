/*
 * Orders wallets for display by three criteria, each used only when the one before it ties.
 */
import { WalletContractVersion } from '@/wallet/model/contract-version';
import type { Wallet } from '@/wallet/Wallet';

/**
 * A higher rank stands earlier within a key. The `Record` type makes the compiler demand a rank
 * for a newly added version.
 */
const versionRanks: Record<WalletContractVersion, number> = {
  [WalletContractVersion.LockupV1]: 7,
  [WalletContractVersion.v5R1]: 6,
  [WalletContractVersion.v5Beta]: 5,
  [WalletContractVersion.v4R2]: 4,
  [WalletContractVersion.v4R1]: 3,
  [WalletContractVersion.v3R2]: 2,
  [WalletContractVersion.v3R1]: 1,
};

type Sortable = Pick<Wallet, 'pubkey' | 'isTestnet' | 'version'>;

/** Wallets of one key stand together, where that key first appears: mainnet first, then the newest contract. */
export function sortWallets<Item extends Sortable>(wallets: readonly Item[]): Item[] {
  // Searches the untouched input, not the copy being sorted, so positions stay fixed during the
  // sort. Keys A, B, A get 0, 1, 0 and end up as A, A, B.
  const keyPosition = ({ pubkey }: Item) => wallets.findIndex((wallet) => wallet.pubkey === pubkey);
  return [...wallets].sort(
    (a, b) =>
      keyPosition(a) - keyPosition(b) ||
      Number(a.isTestnet) - Number(b.isTestnet) ||
      versionRanks[b.version] - versionRanks[a.version],
  );
}
