import type { Address } from '@ton/core';
import type { Directory } from '../../chain/Directory';
import { type Contracts, isWallet, noContract } from '../ledger/contracts';

/** An account as other documents mention it. */
export interface AccountReference {
  address: string;
  name?: string;
  is_scam: boolean;
  /** True also for an account without a contract: money sent there must stay there. */
  is_wallet: boolean;
}

export async function refer(
  address: Address,
  contracts: Contracts,
  directory: Directory,
): Promise<AccountReference> {
  const { name } = directory.of(address);
  const contract = await contracts.at(address);
  return {
    address: address.toRawString(),
    ...(name && { name }),
    is_scam: false,
    is_wallet: contract === noContract || isWallet(contract),
  };
}
