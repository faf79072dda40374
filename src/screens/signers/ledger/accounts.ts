/*
 * Builds the derivation path for an account index, and reads the first ten accounts of a connected
 * device with it.
 */
import type { TonTransport } from '@ton-community/ton-ledger';
import type { LedgerAccount } from '@/wallet/adding/candidates';
import { Address } from '@/wallet/address/Address';

const ACCOUNT_COUNT = 10;

/** The TON app's client hardens every element. */
export function getLedgerAccountPathByIndex(
  index: number,
  { isTestnet = false, workchain = 0 }: { isTestnet?: boolean; workchain?: number } = {},
): number[] {
  // Index 3 with the defaults gives [44, 607, 0, 0, 3, 0]. A workchain other than -1 ends up as 0.
  return [44, 607, isTestnet ? 1 : 0, workchain === -1 ? 255 : 0, index, 0];
}

/** A reader of the device's first accounts. */
export function useLedgerAccounts(tonTransport: TonTransport | null, deviceId: string | null) {
  return async (): Promise<LedgerAccount[]> => {
    if (!tonTransport) throw new Error('No transport');
    if (!deviceId) throw new Error('No device id');
    const accounts: LedgerAccount[] = [];
    // One request at a time; a single failure rejects the whole read, so callers never get a
    // partial list.
    for (let index = 0; index < ACCOUNT_COUNT; index++) {
      const { address, publicKey } = await tonTransport.getAddress(getLedgerAccountPathByIndex(index));
      accounts.push({ address: Address.parse(address).toRaw(), pubkey: publicKey.toString('hex'), index });
    }
    return accounts;
  };
}
