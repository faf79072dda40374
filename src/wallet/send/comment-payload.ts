import { ed25519 } from '@noble/curves/ed25519.js';
import { type Cell, comment as textComment } from '@ton/core';
import type { Wallet } from '../Wallet';
import { encryptMessageComment } from './encrypted-comment';
import { CommentEncryptionError } from './errors';

interface Comment {
  comment: string;
  isEncrypted?: boolean;
}

/** The body for a transfer's comment; none for an empty one. Without `privateKey`, encrypting unlocks the vault. */
export async function createCommentPayload(
  wallet: Wallet,
  {
    comment,
    isEncrypted,
    recipient,
    privateKey,
  }: Comment & { recipient: string; privateKey?: Uint8Array | null },
): Promise<Cell | undefined> {
  if (!comment) return undefined;
  if (!isEncrypted) return textComment(comment);
  if (!wallet.isMnemonic) throw new CommentEncryptionError();

  const { public_key } = await wallet.skyvane.accounts.getAccountPublicKey(recipient).catch((cause) => {
    throw new CommentEncryptionError({ cause });
  });
  const myPrivateKey = privateKey ?? (await wallet.signer.getPrivateKey());
  return encrypt(
    comment,
    Buffer.from(wallet.pubkey, 'hex'),
    Buffer.from(public_key, 'hex'),
    myPrivateKey,
    wallet.contract,
  );
}

/** A body of the real one's size, so that an estimate needs nobody's key. */
export function createEstimatePayload(wallet: Wallet, { comment, isEncrypted }: Comment): Cell | undefined {
  if (!comment) return undefined;
  if (!isEncrypted) return textComment(comment);
  // Any point will do. A key pair of its own would block a phone for a quarter of a second.
  const key = ed25519.Point.BASE.toBytes();
  return encrypt(comment, key, key, key, wallet.contract);
}

const encrypt: typeof encryptMessageComment = (...args) => {
  try {
    return encryptMessageComment(...args);
  } catch (cause) {
    throw new CommentEncryptionError({ cause });
  }
};
