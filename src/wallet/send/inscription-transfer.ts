import { type Cell, comment, toNano } from '@ton/core';
import type { Inscription } from '../indexer/replies/jettons';
import { OperationEnum } from '../indexer/words';
import type { Wallet } from '../Wallet';
import { type Abortable, readTextComment } from './build-boc';
import { estimateTonTransferFee, sendTonBoc, type TonTransferRequest } from './ton-transfer';

export const INSCRIPTION_CARRIER_AMOUNT = toNano('0.05');

export interface InscriptionTransferRequest extends Abortable {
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

/** An inscription moves by a TON transfer whose destination and comment the indexer dictates. */
export async function loadInscriptionCarrier(
  wallet: Wallet,
  request: InscriptionTransferRequest,
): Promise<TonTransferRequest> {
  const { recipient, sendAmountNano, inscription, payload, signal } = request;
  const template = await wallet.skyvane.experimental.getInscriptionOpTemplate({
    operation: OperationEnum.Transfer,
    type: inscription.type,
    ticker: inscription.ticker,
    who: wallet.address.ton.raw,
    destination: recipient,
    amount: String(sendAmountNano),
    comment: payload && readTextComment(payload),
  });
  return {
    recipient: template.destination,
    sendAmountNano: INSCRIPTION_CARRIER_AMOUNT,
    payload: comment(template.comment),
    shouldAttemptWithRelayer: false,
    signal,
  };
}
