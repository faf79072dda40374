import { type Cell, comment, toNano } from '@ton/core';
import * as v from 'valibot';
import { Address } from '../address/Address';
import type { Inscription } from '../indexer/replies/jettons';
import { OperationEnum } from '../indexer/words';
import type { Wallet } from '../Wallet';
import { CommentEncryptionError, MismatchError } from './errors';
import type { ShortfallOptions } from './funds';
import { estimateTonTransferFee, sendTonBoc, type TonTransferRequest } from './ton-transfer';

export const INSCRIPTION_CARRIER_AMOUNT = toNano('0.05');

export interface InscriptionTransferRequest extends ShortfallOptions {
  recipient: string;
  /** In the inscription's smallest units. */
  sendAmountNano: bigint;
  inscription: Pick<Inscription, 'ticker' | 'type'>;
  /** A text comment. */
  payload?: Cell;
}

/** Unlike the TON estimate, it also rejects when the indexer gives no template. */
export async function estimateInscriptionTransferFee(wallet: Wallet, request: InscriptionTransferRequest) {
  return estimateTonTransferFee(wallet, await loadInscriptionCarrier(wallet, request));
}

export async function sendInscriptionBoc(wallet: Wallet, request: InscriptionTransferRequest) {
  await sendTonBoc(wallet, await loadInscriptionCarrier(wallet, request));
}

/** Of two equal names this app reads the last, and others may read the first. An escape can write a name twice too. */
function hasDoubleNames(json: string) {
  const texts = [...json.matchAll(/"((?:[^"\\]|\\.)*)"(\s*:)?/g)];
  const names = texts.flatMap(([, name, colon]) => (colon ? [name] : []));
  return new Set(names).size < names.length || names.some((name) => name.includes('\\'));
}

/** The order that a carrier's comment holds. */
const transferOrder = v.pipe(
  v.string(),
  v.transform((text) => text.slice(text.indexOf('{'))),
  v.check((json) => !hasDoubleNames(json)),
  v.parseJson(),
  v.object({ op: v.literal(OperationEnum.Transfer), tick: v.string(), to: v.string(), amt: v.string() }),
);

/** The indexer writes the comment, after the user has confirmed. */
function checkOrder(text: string, { recipient, sendAmountNano, inscription }: InscriptionTransferRequest) {
  const { success, output } = v.safeParse(transferOrder, text);
  const isConfirmed =
    success &&
    output.tick === inscription.ticker &&
    output.amt === String(sendAmountNano) &&
    Address.compare(output.to, recipient);
  if (!isConfirmed) throw new MismatchError();
}

/** An inscription takes a comment as text, and so can't carry an encrypted one. */
function readTextComment(payload: Cell): string {
  const body = payload.beginParse();
  if (body.loadUint(32) !== 0) throw new CommentEncryptionError();
  return body.loadStringTail();
}

/** An inscription moves by a TON transfer whose destination and comment the indexer dictates. */
export async function loadInscriptionCarrier(
  wallet: Wallet,
  request: InscriptionTransferRequest,
): Promise<TonTransferRequest> {
  const { recipient, sendAmountNano, inscription, payload, signal, showShortfall } = request;
  const template = await wallet.skyvane.experimental.getInscriptionOpTemplate({
    operation: OperationEnum.Transfer,
    type: inscription.type,
    ticker: inscription.ticker,
    who: wallet.address.ton.raw,
    destination: recipient,
    amount: String(sendAmountNano),
    comment: payload && readTextComment(payload),
  });
  checkOrder(template.comment, request);
  return {
    recipient: template.destination,
    sendAmountNano: INSCRIPTION_CARRIER_AMOUNT,
    payload: comment(template.comment),
    shouldAttemptWithRelayer: false,
    isCarrier: true,
    signal,
    showShortfall,
  };
}
