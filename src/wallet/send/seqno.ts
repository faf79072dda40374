import { isActiveAccount } from '../indexer/replies/accounts';
import type { WalletBase } from '../WalletBase';
import { IndexerLatencyError } from './errors';

/** Null when the indexer doesn't tell. */
export async function readSeqno(wallet: WalletBase): Promise<number | null> {
  try {
    return (await wallet.skyvane.wallet.getAccountSeqno(wallet.address.ton.raw)).seqno;
  } catch {
    // A contract that isn't deployed can't be asked.
    const account = await wallet.getWalletInfo().catch(() => null);
    return account && !isActiveAccount(account.status) ? 0 : null;
  }
}

/** Rejects when it can't be read: with a wrong one, the message of an earlier send would pass for this one. */
export async function getWalletSeqno(wallet: WalletBase): Promise<number> {
  const seqno = await readSeqno(wallet);
  if (seqno === null) throw new IndexerLatencyError();
  return seqno;
}
