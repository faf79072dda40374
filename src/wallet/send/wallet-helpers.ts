import { Address } from '../address/Address';
import { SignerType } from '../transactions/ledger-transaction';
import type { WalletBase } from '../WalletBase';

/** Null when the indexer doesn't tell. */
export async function readSeqno({ skyvane, address }: WalletBase): Promise<number | null> {
  try {
    return (await skyvane.wallet.getAccountSeqno(address.ton.raw)).seqno;
  } catch {
    return null;
  }
}

/** 0 when it can't be read: right for a new wallet, and refused by the chain for any other. */
export const getWalletSeqno = async (wallet: WalletBase) => (await readSeqno(wallet)) ?? 0;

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
