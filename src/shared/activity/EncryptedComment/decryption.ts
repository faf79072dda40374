/*
 * Turns an encrypted comment into text that the store keeps. `startDecryption` checks the wallet,
 * then the explaining sheet, if it is still due, receives the rest of the work as a callback;
 * otherwise that work runs at once. The result isn't returned: it goes into the store, where the
 * component finds it by action id and cipher.
 */
import { Buffer } from 'buffer';
import { t } from '@/i18n/translator';
import { openSheet } from '@/navigation/navigation';
import { type Cipher, getCommentId, useEncryptedCommentsStore } from '@/store/encrypted-comments/store';
import { Toast } from '@/store/toast';
import { unlockVault } from '@/store/wallet/unlock';
import type { AccountReference } from '@/wallet/indexer/replies/fields';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';

export interface EncryptedMessage {
  actionId: string;
  encryptedComment?: Cipher;
  sender?: AccountReference;
}

/** Keys and padding: what a cipher has beyond its text, roughly. */
const CIPHER_OVERHEAD_BYTES = 64;
const MIN_PLACEHOLDER_LENGTH = 5;

/** Letters that give a spoiler about the size of the text. */
export function getPlaceholder(comment: Cipher | undefined) {
  if (!comment) return '';
  // Two hexadecimal digits make a byte: 160 digits give 80 - 64 = 16 letters. With 161 the count
  // is 16.5, which `repeat` cuts to 16. With 100 it would be -14, and `repeat` throws on a
  // negative count, hence the minimum of 5.
  return 's'.repeat(Math.max(comment.cipher_text.length / 2 - CIPHER_OVERHEAD_BYTES, MIN_PLACEHOLDER_LENGTH));
}

/** Does nothing for a wallet whose key isn't on this phone. */
export function startDecryption(message: EncryptedMessage) {
  const { wallet } = vd;
  if (wallet && !wallet.isWatchOnly && !wallet.isExternal) {
    // The wallet is bound here, so a switch to another one while the sheet is open doesn't change
    // whose key is used.
    void openEncryptedCommentModalIfNeeded(() => decryptComment(wallet, message));
  }
}

/**
 * With the sheet, this resolves without waiting for the callback; without it, only after the
 * callback is done.
 */
export async function openEncryptedCommentModalIfNeeded(callback: () => Promise<void>) {
  if (useEncryptedCommentsStore.getState().shouldOpenEncryptedCommentModal) {
    openSheet('EncryptedMessageModal', { callback });
  } else {
    await callback();
  }
}

async function decryptComment(wallet: Wallet, { actionId, encryptedComment, sender }: EncryptedMessage) {
  if (!encryptedComment || !sender) return;
  try {
    // Inside the `try`, so a rejected unlock ends in the same toast as a cipher that can't be
    // read.
    const unlocked = await unlockVault(wallet.identifier);
    const { decryptMessageComment } = await import('@/wallet/send/encrypted-comment');
    const text = decryptMessageComment(
      Buffer.from(encryptedComment.cipher_text, 'hex'),
      Buffer.from(wallet.pubkey, 'hex'),
      await unlocked.getTonPrivateKey(),
      sender.address,
    );
    const { actions } = useEncryptedCommentsStore.getState();
    // The id covers the cipher as well as the action, because two wallets may hold different
    // ciphers under one action id.
    await actions.saveDecryptedComment(getCommentId(actionId, encryptedComment), text);
  } catch {
    Toast.fail(t('decryption_error'));
  }
}
