/*
 * Holds the recipient, asset, amount, comment and pasted link of the send screen, and keeps them
 * consistent when one changes. Route parameters only seed the state. Changes of asset go through
 * one function that also resets what depended on the old asset, and choosing a recipient may
 * trigger it. The result is one flat object spread from the smaller hooks.
 */
import { useState } from 'react';
import { toAmountValue, zeroAmount } from '@/shared/components/AmountInput/useAmountField';
import type { TransferLink } from '@/shared/recipient/transfer-link';
import { useComment } from '@/shared/recipient/useComment';
import { useRecipient } from '@/shared/recipient/useRecipient';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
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
  // The preset seeds the first render only; later changes of `params` don't reach the amount.
  const [amount, setAmount] = useState(params.amount ? toAmountValue(params.amount) : zeroAmount);
  const { dropEncryption, ...commentState } = useComment(wallet, {
    preset: params.comment,
    recipientAccountInfo: recipientState.recipientAccountInfo,
    isOnAddressStep: currentStep === SendSteps.ADDRESS,
  });
  // A pasted or scanned link's expiry holds while its address is the recipient, however that was entered.
  const [link, setLink] = useState<TransferLink>();
  // Without a link this is undefined, and the route's own expiry applies.
  const isPayingLink = link && compareAddresses(link.address, recipientState.recipient?.address);

  // The amount was entered for the previous asset, so it goes back to zero. Encryption is dropped
  // only if the new token type doesn't support it.
  const onChangeCurrency = (next: SendAsset) => {
    setAsset(next);
    setAmount(zeroAmount);
    if (!canEncryptFor(next.tokenType)) dropEncryption();
  };

  const ton = { currency: CryptoCurrencies.Ton, tokenType: TokenType.TON };
  // USDT can't stay selected for a recipient on TON, so the asset becomes TON and the amount is
  // cleared. With any other asset, or when the recipient is emptied, both stay.
  const setRecipient: typeof recipientState.setRecipient = (recipient) => {
    recipientState.setRecipient(recipient);
    if (recipient?.blockchain === 'ton' && asset.tokenType === TokenType.USDT) onChangeCurrency(ton);
  };

  // The order matters: `setRecipient` has to follow the spread of `recipientState`, or the plain
  // setter would replace the one that also adjusts the asset.
  return {
    ...recipientState,
    setRecipient,
    ...asset,
    onChangeCurrency,
    changeBlockchain(currency: string) {
      onChangeCurrency({ currency, tokenType: TokenType.USDT });
      // Tron carries none.
      commentState.setComment('');
    },
    amount,
    setAmount,
    ...commentState,
    setLink,
    expiryTimestamp: isPayingLink ? link.expiryTimestamp : params.expiryTimestamp,
    enableEncryption: wallet.isMnemonic && canEncryptFor(asset.tokenType),
  };
}
