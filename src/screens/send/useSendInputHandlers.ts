import { Toast } from '@verdane/uikit';
import { useEffect, useState } from 'react';
import { t } from '@/i18n/translator';
import { toAmountValue, zeroAmount } from '@/shared/AmountInput/useAmountField';
import { canDecrypt, isLoaded } from '@/shared/recipient/comment-rules';
import type { TransferLink } from '@/shared/recipient/transfer-link';
import type { RecipientAccountInfo } from '@/shared/recipient/types';
import { useRecipient } from '@/shared/recipient/useRecipient';
import { CryptoCurrencies } from '@/utils/currencies';
import { useEffectEvent } from '@/utils/useEffectEvent';
import { compareAddresses } from '@/wallet/address/helpers';
import { type SendAsset, TokenType } from '@/wallet/model/TokenType';
import type { Wallet } from '@/wallet/Wallet';
import type { SendRouteParams } from './feature';
import { SendSteps } from './steps';
import { getTokenTypeFeatures, SendFeature } from './token-features';

const canEncryptFor = (tokenType: TokenType) =>
  getTokenTypeFeatures(tokenType).includes(SendFeature.CommentEncryption);

/** What the user enters on the send screen, starting from the route's presets. */
export function useSendInputHandlers(wallet: Wallet, params: SendRouteParams, currentStep: SendSteps) {
  const recipientState = useRecipient(wallet, params.address);
  const [asset, setAsset] = useState<SendAsset>({
    currency: params.currency ?? CryptoCurrencies.Ton,
    tokenType: params.tokenType ?? TokenType.TON,
    currencyAdditionalParams: params.currencyAdditionalParams,
  });
  const [amount, setAmount] = useState(params.amount ? toAmountValue(params.amount) : zeroAmount);
  const [comment, setComment] = useState(params.comment?.replaceAll('\0', '') ?? '');
  const [isCommentEncrypted, setEncrypted] = useState(false);
  const [privateKey, setPrivateKey] = useState<Uint8Array | null>(null);
  // A pasted or scanned link's expiry holds while its address is the recipient, however that was entered.
  const [link, setLink] = useState<TransferLink>();
  const isPayingLink = link && compareAddresses(link.address, recipientState.recipient?.address);

  /** The user wrote the comment as a secret, and may be looking elsewhere. */
  const dropEncryption = () => {
    if (isCommentEncrypted && comment !== '') Toast.warning(t('send_comment_encryption_dropped'));
    setEncrypted(false);
  };

  // Only where the user sees it happen. On a later step encryption stays on, and the send is refused.
  const adaptEncryption = useEffectEvent((info: RecipientAccountInfo | null) => {
    if (currentStep === SendSteps.ADDRESS && isLoaded(info) && !canDecrypt(info)) dropEncryption();
  });
  useEffect(
    () => adaptEncryption(recipientState.recipientAccountInfo),
    [recipientState.recipientAccountInfo],
  );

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

  const onChangeCurrency = (next: SendAsset) => {
    setAsset(next);
    setAmount(zeroAmount);
    if (!canEncryptFor(next.tokenType)) dropEncryption();
  };

  return {
    ...recipientState,
    ...asset,
    onChangeCurrency,
    amount,
    setAmount,
    comment,
    setComment,
    setLink,
    expiryTimestamp: isPayingLink ? link.expiryTimestamp : params.expiryTimestamp,
    enableEncryption: wallet.isMnemonic && canEncryptFor(asset.tokenType),
    isCommentEncrypted,
    setCommentEncrypted,
    encryptedCommentPrivateKey: privateKey,
  };
}
