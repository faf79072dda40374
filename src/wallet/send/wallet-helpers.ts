import { Address } from '../address/Address';
import { SignerType } from '../transactions/ledger-transaction';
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

/** An account override that lets an emulation assume this balance. */
export const setBalanceForEmulation = (wallet: WalletBase, nano: bigint | string | number) => ({
  address: wallet.address.ton.raw,
  balance: BigInt(nano),
});

export const getSignerType = (wallet: WalletBase) =>
  wallet.isLedger ? SignerType.Ledger : SignerType.Signer;

/** A frozen account runs no code, but unlike an empty one it shouldn't keep what is sent to it. */
export const isActiveAccount = (status: string) => !['empty', 'uninit', 'nonexist'].includes(status);

/** What the address asks for, unless the account isn't deployed: it would bounce everything. */
export async function getBounce({ skyvane }: WalletBase, recipient: string): Promise<boolean> {
  const isBounceable = Address.isBounceable(recipient);
  const account = isBounceable ? await skyvane.accounts.getAccount(recipient).catch(() => null) : null;
  return account ? isActiveAccount(account.status) : isBounceable;
}
