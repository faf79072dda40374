/*
 * Prices a collectible's transfer and then sends it with the quote that was found. An estimate has
 * to succeed first, because sending does nothing without a quote. Each estimate carries its own
 * token, and a result whose token is no longer the newest is dropped without a toast or a step
 * change. When the battery refuses a transfer, a ref remembers it and a new estimate is made
 * without the battery.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { t } from '@/i18n/translator';
import { usePaymentSignal } from '@/navigation/usePaymentSignal';
import { keyboard } from '@/platform/views/keyboard';
import { checkTransfer } from '@/shared/recipient/checkTransfer';
import type { RecipientAccountInfo, SendRecipient } from '@/shared/recipient/types';
import { Toast } from '@/store/toast';
import { HttpError } from '@/utils/requests/http';
import { BatterySupportedTransaction } from '@/wallet/battery/BatteryManager';
import { createCommentPayload, createEstimatePayload } from '@/wallet/send/comment-payload';
import { BatteryRefusalError, SendError } from '@/wallet/send/errors';
import { estimateNftTransfer, type NftTransferQuote, sendNft } from '@/wallet/send/nft-transfer';
import type { Wallet } from '@/wallet/Wallet';

interface NftTransferDraft {
  recipient: SendRecipient | null;
  recipientAccountInfo: RecipientAccountInfo | null;
  setRecipientAccountInfo(info: RecipientAccountInfo): void;
  comment: string;
  isCommentEncrypted: boolean;
  encryptedCommentPrivateKey: Uint8Array | null;
  expiryTimestamp?: number;
}

/** The fee of a collectible's transfer, and its sending on those terms. */
export function useNftTransfer(
  wallet: Wallet,
  nftAddress: string,
  draft: NftTransferDraft,
  onEstimated: () => void,
) {
  const { recipient, comment, isCommentEncrypted: isEncrypted } = draft;
  const [quote, setQuote] = useState<NftTransferQuote>();
  const [isPreparing, setPreparing] = useState(false);
  const [isSending, setSending] = useState(false);
  // A symbol is unique, so comparing it tells whether an estimate is still the latest one. A ref
  // is used because the running function must see the current value, not the one from its own
  // render.
  const newestEstimate = useRef<symbol>(undefined);
  // Once cleared it stays so for as long as the hook is mounted. As a ref it is already false when
  // send calls estimate in the same turn, with no render between.
  const canUseBattery = useRef(true);

  const estimate = async () => {
    if (!recipient) return;
    const id = Symbol();
    newestEstimate.current = id;
    setPreparing(true);
    try {
      // No private key is passed here, even for an encrypted comment. The payload that is really
      // sent is built in send, with the key.
      const payload = createEstimatePayload(wallet, { comment, isEncrypted });
      const { supportedTransactions } = wallet.battery.state.data;
      const withBattery = canUseBattery.current && supportedTransactions[BatterySupportedTransaction.NFT];
      const transfer = { nftAddress, recipient: recipient.address, payload };
      const estimated = await estimateNftTransfer(wallet, transfer, withBattery);
      if (newestEstimate.current !== id) return;
      setQuote(estimated);
      keyboard.dismiss();
      onEstimated();
    } catch (error) {
      if (newestEstimate.current !== id) return;
      // An HttpError without a status means that no reply came, which is told as a network error.
      // A SendError brings its own text, and other errors get the general one.
      const isOffline = error instanceof HttpError && error.status === undefined;
      const isWorded = error instanceof SendError;
      Toast.fail(isWorded ? error.message : t(isOffline ? 'error_network' : 'error_occurred'));
    } finally {
      if (newestEstimate.current === id) setPreparing(false);
    }
  };

  // The recipient can change while an estimate runs. It is then for another transfer.
  // biome-ignore lint/correctness/useExhaustiveDependencies: this is what an estimate is for
  useLayoutEffect(
    () => () => {
      // Runs when the recipient's address changes and on unmount. With the token gone the running
      // estimate fails its own checks, the one in its finally included, so the loading flag has to
      // be cleared here.
      newestEstimate.current = undefined;
      setPreparing(false);
    },
    [recipient?.address],
  );

  const untilClosed = usePaymentSignal();

  /** After a success `isSending` stays set: the screen is about to close, and nothing may be sent again. */
  const send = async () => {
    if (!recipient || !quote) return;
    const { address } = recipient;
    setSending(true);
    try {
      // Comes before the payload and the sending, so a check that throws ends in the catch below
      // with nothing sent.
      await checkTransfer(wallet, { ...draft, address });
      const payload = await createCommentPayload(wallet, {
        comment,
        isEncrypted,
        recipient: address,
        privateKey: draft.encryptedCommentPrivateKey,
      });
      await sendNft(wallet, { nftAddress, recipient: address, payload, signal: untilClosed.current }, quote);
    } catch (error) {
      // The estimate replaces the quote with one made without the battery, and the error is still
      // thrown on. The transfer isn't repeated here: the user sees the new terms and confirms
      // again. Since estimate handles its own failures, the sending flag below is cleared either
      // way.
      if (error instanceof BatteryRefusalError) {
        canUseBattery.current = false;
        await estimate();
      }
      setSending(false);
      throw error;
    }
  };

  return { quote, isPreparing, isSending, estimate, send };
}
