/*
 * Turns the fields of a transfer link into a filled-in send screen or a request to sign. What the
 * link names picks one of four routes: a raw message, a jetton, an NFT or plain Toncoin. Toncoin
 * and jetton links with an amount are estimated first, so that the screen starts with a fee, while
 * those without one open it at once. Navigation goes through the `open` that the link handler
 * passes down.
 */
import { toNano } from '@ton/core';
import { t } from '@/i18n/translator';
import { navigate, push } from '@/navigation/helpers';
import type { Open } from '@/navigation/open-requests';
import { openSend } from '@/navigation/routes/open';
import { openSignRawModal } from '@/shared/signing/openSignRawModal';
import { asNanoAmount, type NanoAmount } from '@/utils/amounts/amount';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { fromNano } from '@/utils/amounts/units';
import { BatterySupportedTransaction } from '@/wallet/battery/BatteryManager';
import { createNftTransferBody } from '@/wallet/contracts/bodies';
import { TokenType } from '@/wallet/model/TokenType';
import { getTimeoutFromLiteserverSafely } from '@/wallet/proof/chain-clock';
import { createEstimatePayload } from '@/wallet/send/comment-payload';
import { requireLoadedJettons } from '@/wallet/send/funds';
import { estimateJettonTransferFee } from '@/wallet/send/jetton-estimate';
import { estimateTonTransferFee } from '@/wallet/send/ton-transfer';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';
import type { Wallet } from '@/wallet/Wallet';
import { toFeeQuote } from '../fee-quote';
import { byLink, handleTransferLink } from './handleTransferLink';
import {
  LinkError,
  readAddress,
  readAmount,
  readBase64,
  readExpiry,
  readNftAddress,
  readRecipient,
} from './link-fields';

/**
 * Ten minutes, for a raw message whose link names no expiry.
 */
const DEFAULT_LIFETIME_SEC = 600;
/** Pays for gas; the rest comes back as excess. */
const NFT_TRANSFER_AMOUNT = asNanoAmount(toNano(1));

const ton = { currency: CryptoCurrencies.Ton, tokenType: TokenType.TON };

/** What every kind of transfer hands to the send screen. */
interface Presets {
  address: string;
  comment: string;
  expiryTimestamp?: number;
  redirectToActivity?: boolean;
}

/** "/transfer" */
export const openBlankTransferLink = handleTransferLink((_, { query: { nft, jetton }, open }) => {
  // Compared with undefined, so an empty value still goes to the reader instead of counting as
  // absent. A link with both `nft` and `jetton` opens the NFT screen.
  if (nft !== undefined) {
    const nftAddress = readNftAddress(nft);
    return open(() => push('NFTSend', { nftAddress }));
  }
  const token = jetton === undefined ? ton : { currency: readAddress(jetton), tokenType: TokenType.Jetton };
  return open(() => openSend(token));
});

/** "/transfer/:address" */
export const openTransferLink = handleTransferLink(async (wallet, { params, query, resolveParams, open }) => {
  const expiryTimestamp = await readExpiry(wallet, query.exp);
  const address = await readRecipient(wallet, params.address);
  const amount = readAmount(query.amount);

  const { jetton, nft, text: comment = '' } = query;
  const { methodId, redirectToActivity } = resolveParams;
  const presets = { address, comment, expiryTimestamp, redirectToActivity };
  const payload = readBase64(query.bin);
  const stateInit = readBase64(query.init);

  if (payload || stateInit) {
    // A raw message carries Toncoin, whatever the link says its amount is of.
    if (jetton !== undefined || nft !== undefined) throw new LinkError(t('transfer_deeplink_wrong_params'));
    if (amount) return openRawTransfer(wallet, { address, amount, payload, stateInit }, presets, open);
  }
  // Here the master address becomes the currency, while the recipient stays in `presets.address`.
  if (jetton !== undefined) return openJettonTransfer(wallet, readAddress(jetton), amount, presets, open);
  if (nft !== undefined) return openNftTransfer(wallet, readNftAddress(nft), address, open);
  // The method id is of use to this route alone, so the others do not get it.
  return openTonTransfer(wallet, amount, presets, open, methodId);
});

async function openRawTransfer(
  { skyvane, identifier }: Wallet,
  message: SignRawMessage,
  { expiryTimestamp, redirectToActivity }: Presets,
  open: Open,
) {
  // The link's own expiry wins, and the chain's clock is asked only without one.
  const expiry = expiryTimestamp ?? (await getTimeoutFromLiteserverSafely(skyvane, DEFAULT_LIFETIME_SEC));
  const request = { valid_until: expiry, messages: [message] };
  const options = { expires_sec: expiry };
  return openSignRawModal(request, options, undefined, undefined, open, redirectToActivity, identifier);
}

/**
 * The part that Toncoin and jetton estimates share. Estimates take the amount in smallest units,
 * the send screen in whole coins: 1500000000 nano goes in here as 1500000000n and to the screen as
 * 1.5.
 */
const toEstimateRequest = (
  wallet: Wallet,
  amount: NanoAmount,
  { address, comment }: Presets,
  open: Open,
) => ({
  recipient: address,
  sendAmountNano: BigInt(amount),
  payload: createEstimatePayload(wallet, { comment }),
  ...byLink(open),
});

async function openTonTransfer(
  wallet: Wallet,
  amount: NanoAmount | null,
  presets: Presets,
  open: Open,
  methodId?: string,
) {
  // Without an amount there is nothing to estimate, so the user enters it on the screen.
  if (!amount) return open(() => openSend({ ...ton, ...presets }));

  const { fee } = await estimateTonTransferFee(wallet, toEstimateRequest(wallet, amount, presets, open));
  if (!fee) return;
  // With a valid address, an amount and a fee other than zero, `getInitialStep` picks the confirm
  // step.
  const transfer = { ...ton, ...presets, amount: fromNano(amount), fee: fromNano(fee) };
  return open(() =>
    methodId ? navigate('NewConfirmSending', { ...transfer, methodId }) : openSend(transfer),
  );
}

async function openJettonTransfer(
  wallet: Wallet,
  master: string,
  amount: NanoAmount | null,
  presets: Presets,
  open: Open,
) {
  const transfer = { ...presets, currency: master, tokenType: TokenType.Jetton };
  if (!amount) return open(() => openSend(transfer));

  // Has to come first: the funds check and the estimate both take the loaded jetton.
  const jetton = await loadJetton(wallet, master);
  requireLoadedJettons(wallet, jetton, BigInt(amount), byLink(open));
  const { supportedTransactions, preferGasless } = wallet.battery.state.data;
  const estimate = await estimateJettonTransferFee(wallet, {
    ...toEstimateRequest(wallet, amount, presets, open),
    jetton,
    shouldAttemptWithRelayer: supportedTransactions[BatterySupportedTransaction.Jetton],
    preferGasless,
  });
  // Each jetton has its own decimals: with 6 of them, 1500000 units are 1.5.
  const { decimals } = jetton.metadata;
  return open(() => openSend({ ...transfer, amount: fromNano(amount, decimals), ...toFeeQuote(estimate) }));
}

/**
 * Loads the list before looking in it. A jetton that is found is used even if the state holds an
 * error. For a missing one the error decides the message: with it the list may be incomplete,
 * without it the wallet does not know the jetton.
 */
async function loadJetton({ jettons }: Wallet, master: string) {
  await jettons.load();
  const jetton = jettons.getLoadedJetton(master);
  if (jetton) return jetton;
  throw new LinkError(
    t(jettons.state.data.error ? 'error_network' : 'transfer_deeplink_unknown_jetton_error'),
  );
}

function openNftTransfer(wallet: Wallet, nft: string, newOwnerAddress: string, open: Open) {
  // Where the battery pays after all, signing names its account instead.
  const body = createNftTransferBody({ newOwnerAddress, excessesAddress: wallet.address.ton.raw });
  // The message goes to the NFT's own contract, and the new owner is named only inside the body.
  // Sending it to the owner's address would not move the NFT.
  const message = { address: nft, amount: NFT_TRANSFER_AMOUNT, payload: body.toBoc().toString('base64') };
  return openSignRawModal(
    { messages: [message] },
    {},
    undefined,
    undefined,
    open,
    undefined,
    wallet.identifier,
  );
}
