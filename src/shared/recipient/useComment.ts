import { useEffect, useState } from 'react';
import { t } from '@/i18n/translator';
import { Toast } from '@/store/toast';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import type { Wallet } from '@/wallet/Wallet';
import { canDecrypt, isLoaded } from './comment-rules';
import type { RecipientAccountInfo } from './types';

interface CommentOptions {
  preset?: string;
  recipientAccountInfo: RecipientAccountInfo | null;
  isOnAddressStep: boolean;
}

/** A transfer's comment, and the key that encrypts it, which lives no longer than the screen. */
export function useComment(
  wallet: Wallet,
  { preset, recipientAccountInfo, isOnAddressStep }: CommentOptions,
) {
  const [comment, setComment] = useState(preset?.replaceAll('\0', '') ?? '');
  const [isCommentEncrypted, setEncrypted] = useState(false);
  const [privateKey, setPrivateKey] = useState<Uint8Array | null>(null);

  /** The user wrote the comment as a secret, and may be looking elsewhere. */
  const dropEncryption = () => {
    if (isCommentEncrypted && comment !== '') Toast.warning(t('send_comment_encryption_dropped'));
    setEncrypted(false);
  };

  // Only where the user sees it happen. On a later step encryption stays on, and the send is refused.
  const adaptEncryption = useEffectEvent((info: RecipientAccountInfo | null) => {
    if (isOnAddressStep && isLoaded(info) && !canDecrypt(info)) dropEncryption();
  });
  useEffect(() => adaptEncryption(recipientAccountInfo), [recipientAccountInfo]);

  /** Turning it on unlocks the vault, once. */
  const setCommentEncrypted = async (update: (isEncrypted: boolean) => boolean) => {
    const isWanted = update(isCommentEncrypted);
    if (isWanted && !privateKey) {
      const key = await wallet.signer.getPrivateKey().catch(() => null);
      if (!key) return;
      setPrivateKey(key);
    }
    setEncrypted(isWanted);
  };

  return {
    comment,
    setComment,
    isCommentEncrypted,
    setCommentEncrypted,
    encryptedCommentPrivateKey: privateKey,
    dropEncryption,
  };
}
