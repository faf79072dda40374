import type { Address } from '@ton/core';
import type { Indexer } from '../Indexer';

/** An account as it stands now; one that nobody has used is empty, not missing. */
export async function accountDocument(address: Address, { chain, contracts }: Indexer) {
  const { status, balance, lastTransactionAt } = await chain.account(address);
  const { interfaces, methods } = await contracts.at(address);
  const { name, memoRequired = false, hasActed = false } = chain.directory.of(address);
  return {
    address: address.toRawString(),
    balance,
    last_activity: lastTransactionAt,
    // Apps don't ask an "uninit" account for its stakes.
    status: hasActed && status === 'uninit' ? 'empty' : status,
    ...(interfaces.length && { interfaces }),
    ...(name && { name }),
    is_scam: false,
    memo_required: memoRequired,
    get_methods: methods,
  };
}
