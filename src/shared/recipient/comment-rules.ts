import type { Wallet } from '@/wallet/Wallet';
import type { RecipientAccountInfo } from './types';

/** A Ledger signs only a comment that it can display: printable ASCII. */
export const canSignComment = (wallet: Pick<Wallet, 'isLedger'> | undefined, comment: string) =>
  !wallet?.isLedger || /^[ -~]*$/.test(comment);

export const lacksMemo = (info: RecipientAccountInfo | null, comment: string) =>
  Boolean(info?.memoRequired) && comment.trim() === '';

/** An exchange can't read an encrypted memo. */
export const canDecrypt = (info: RecipientAccountInfo) => Boolean(info.publicKey) && !info.memoRequired;

/** False for a suggestion's name that stands in for the facts. */
export const isLoaded = (
  info: RecipientAccountInfo | null,
): info is RecipientAccountInfo & { address: string } => info?.address !== undefined;
