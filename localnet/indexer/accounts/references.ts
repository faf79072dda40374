import type { Address } from '@ton/core';
import { faucetAddress } from '../../chain/faucet';
import { type Contracts, isWallet, noContract } from '../ledger/contracts';

/** An account as other documents mention it. */
export interface AccountReference {
  address: string;
  name?: string;
  is_scam: boolean;
  /** True also for an account without a contract: money sent there must stay there. */
  is_wallet: boolean;
}

const names: Readonly<Record<string, string>> = {
  [faucetAddress.toRawString()]: 'Faucet',
};

export function nameOf(address: Address): string | undefined {
  return names[address.toRawString()];
}

export async function refer(address: Address, contracts: Contracts): Promise<AccountReference> {
  const name = nameOf(address);
  const contract = await contracts.at(address);
  return {
    address: address.toRawString(),
    ...(name && { name }),
    is_scam: false,
    is_wallet: contract === noContract || isWallet(contract),
  };
}
