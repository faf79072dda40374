import type { Transaction } from '@ton/core';

/** What a transaction did to its account's balance, fees included. */
export function balanceChange(transaction: Transaction): bigint {
  const arrived = transaction.inMessage?.info;
  let change = arrived?.type === 'internal' ? arrived.value.coins : 0n;
  change -= transaction.totalFees.coins;
  for (const { info } of transaction.outMessages.values()) {
    if (info.type === 'internal') change -= info.value.coins + info.forwardFee + info.ihrFee;
  }
  return change;
}
