/*
 * Sends jettons from a wallet, either with the wallet or its battery paying the gas, or through a
 * relay that takes a commission in the jetton. Both send functions first make sure no earlier send
 * is unanswered, then load the terms while checking the jetton balance, emulate the transfer,
 * build the signed message and send it. Emulation and signing share one set of parameters or
 * terms, so the seqno that was looked at is the one signed. A mismatch found in the emulation
 * stops the send before the final message is built.
 */
import { beginCell, type Cell, internal, loadStateInit, type MessageRelaxed } from '@ton/core';
import { t } from '@/i18n/translator';
import { tonAddress } from '../address/tonAddress';
import { createJettonTransferBody } from '../contracts/bodies';
import { cellFromHex } from '../contracts/cellFromBase64';
import { OpCodes } from '../contracts/OpCodes';
import { getWalletQueryId } from '../contracts/query-ids';
import type { AuthType } from '../contracts/transfer';
import type { JettonBalanceModel } from '../managers/JettonBalanceModel';
import { BASE_FORWARD_AMOUNT, ONE_TON, POINT_ONE_TON } from '../model/ton-constants';
import { SignerType } from '../transactions/ledger-transaction';
import type { Wallet } from '../Wallet';
import {
  type Abortable,
  type BuildParams,
  buildLedgerBoc,
  buildSignerBoc,
  getSignerType,
  loadTerms,
} from './build-boc';
import { contradictsJetton } from './contradictsJetton';
import { type Emulation, emulateWithAmpleBalance } from './emulate-boc';
import { GaslessError, MismatchError } from './errors';
import { requireFunds, requireJettons } from './funds';
import { assertNoUnansweredSend } from './previous-send';
import { sendBoc, sendBocToRelayer, sendBocWithBattery } from './send-boc';

export interface JettonRequest extends Abortable {
  recipient: string;
  /** In the jetton's smallest units. */
  sendAmountNano: bigint;
  jetton: JettonBalanceModel;
  /** A text comment or an encrypted one. */
  payload?: Cell;
}

export interface JettonTransferRequest extends JettonRequest {
  isSendAll?: boolean;
  /** The nanotons that go along for gas; 1 TON if absent. */
  jettonTransferAmount?: bigint;
  /** The battery pays. */
  shouldAttemptWithRelayer?: boolean;
}

export interface GaslessRequest extends JettonRequest {
  /** In the jetton's smallest units, on top of the amount. */
  commission: bigint;
}

export interface JettonTransferParams extends BuildParams {
  jetton: JettonBalanceModel;
  recipient: string;
  /**
   * In the jetton's smallest units, while jettonTransferAmount is in nanotons. With 6 decimals,
   * 1.5 jettons are 1500000n here.
   */
  jettonAmount: bigint;
  jettonTransferAmount: bigint;
  payload?: Cell;
  /** The wallet itself if absent. */
  excessesAccount?: string;
}

/** The nanotons to attach for an estimated fee, of which 0 means unknown. The excess comes back. */
export function getJettonTransferAmount(fee: bigint): bigint {
  if (fee === 0n) return POINT_ONE_TON;
  // A negative fee means more comes back than is spent. Adding it would attach less than the base
  // amount, so it counts as zero: -5n gives the base, 5n gives the base plus 5n.
  return fee < 0n ? BASE_FORWARD_AMOUNT : fee + BASE_FORWARD_AMOUNT;
}

export async function sendJettonBoc(wallet: Wallet, request: JettonTransferRequest): Promise<void> {
  await assertNoUnansweredSend(wallet);
  const { signal, shouldAttemptWithRelayer: isRelayed = false } = request;
  const excessesAccount = isRelayed ? await wallet.battery.getExcessesAccount() : undefined;
  // The balance check yields nothing that is used later, but its rejection ends the send before
  // anything is emulated or signed.
  const [terms] = await Promise.all([
    loadTerms(wallet, isRelayed ? await wallet.battery.getBatteryTTL() : undefined),
    requireJettons(wallet, request.jetton, request.sendAmountNano, { signal }),
  ]);
  // Undefined unless the battery pays; the builders then fall back to the wallet's own address, so
  // the unused TON returns to whoever paid it.
  const params = { ...toJettonParams(request, terms), excessesAccount };

  const emulation = await checkJettonTransfer(wallet, params);
  // A battery send skips this check, as the wallet's own TON isn't spent. The emulation may be
  // null here, and then the funds are judged without its result.
  if (!isRelayed) {
    const { jettonTransferAmount: amount } = params;
    await requireFunds(wallet, { amount, emulation: emulation?.emulateResult, signal });
  }

  const authType = isRelayed ? 'internal' : 'external';
  const boc = await buildJettonTransferBoc(wallet, getSignerType(wallet), params, authType);
  await (isRelayed ? sendBocWithBattery(wallet, boc) : sendBoc(wallet, boc, false));
}

/** The relay pays the TON, and gets a commission in the jetton. For a send-all, pass the balance less the commission. */
export async function sendGaslessJettonBoc(wallet: Wallet, request: GaslessRequest): Promise<void> {
  const { signal } = request;
  await assertNoUnansweredSend(wallet);
  // A send-all passes the balance less the commission, which can drop to zero or below: a balance
  // of 5 with a commission of 7 gives -2.
  if (request.sendAmountNano <= 0n) {
    throw new GaslessError(t('send_gasless_amount_too_small'));
  }
  // Amount and commission leave the same jetton balance, so sending 100 with a commission of 3
  // needs 103.
  const [terms] = await Promise.all([
    loadTerms(wallet),
    requireJettons(wallet, request.jetton, request.sendAmountNano + request.commission, { signal }),
  ]);
  // Covers the transfer alone, without the commission message, and with the default of 1 TON
  // attached instead of the 0.1 TON that buildGaslessBoc uses.
  await checkJettonTransfer(wallet, toJettonParams(request, terms));
  await sendBocToRelayer(wallet, await buildGaslessBoc(wallet, request, terms));
}

export const toJettonParams = (request: JettonTransferRequest, terms: BuildParams): JettonTransferParams => ({
  ...terms,
  jetton: request.jetton,
  recipient: request.recipient,
  jettonAmount: request.sendAmountNano,
  jettonTransferAmount: request.jettonTransferAmount ?? ONE_TON,
  payload: request.payload,
  signal: request.signal,
});

/** Emulates the transfer as the wallet would pay for it itself. Rejects if it moves something else than was shown. */
export async function emulateJettonTransfer(
  wallet: Wallet,
  params: JettonTransferParams,
): Promise<Emulation> {
  // Takes the signer form even for a Ledger wallet, instead of choosing by signer type as
  // buildJettonTransferBoc does.
  const boc = await buildJettonSignerBoc(wallet, { ...params, isEstimate: true }, 'external');
  const emulation = await emulateWithAmpleBalance(wallet, boc, params.jettonTransferAmount);
  if (contradictsJetton(emulation.emulateResult, params.jetton, params.jettonAmount))
    throw new MismatchError();
  return emulation;
}

/** The last look before the signature. Null when the transfer can't be emulated, which doesn't stop it. */
const checkJettonTransfer = (wallet: Wallet, params: JettonTransferParams) =>
  emulateJettonTransfer(wallet, params).catch((error) => {
    // Only a proven contradiction stops the send. Other errors, such as a service that doesn't
    // answer, end as null.
    if (error instanceof MismatchError) throw error;
    return null;
  });

export function buildJettonTransferBoc(
  wallet: Wallet,
  signerType: SignerType,
  params: JettonTransferParams,
  authType?: AuthType,
): Promise<string> {
  // The authType matters to the signer form only; the Ledger form has no use for it.
  return signerType === SignerType.Ledger
    ? buildJettonLedgerTransferBoc(wallet, params)
    : buildJettonSignerBoc(wallet, params, authType);
}

export async function buildJettonLedgerTransferBoc(wallet: Wallet, params: JettonTransferParams) {
  const { customPayload, stateInit } = await loadCustomPayload(wallet, params.jetton);
  return buildLedgerBoc(wallet, {
    to: tonAddress(params.jetton.walletAddress),
    amount: params.jettonTransferAmount,
    bounce: true,
    seqno: params.seqno,
    timeout: params.timeout,
    signal: params.signal,
    stateInit,
    payload: {
      type: 'jetton-transfer',
      queryId: getWalletQueryId(),
      amount: params.jettonAmount,
      destination: tonAddress(params.recipient),
      responseDestination: tonAddress(params.excessesAccount ?? wallet.contract),
      forwardAmount: 1n,
      forwardPayload: params.payload ?? null,
      customPayload: customPayload ?? null,
      knownJetton: null,
    },
  });
}

export async function buildGaslessBoc(wallet: Wallet, request: GaslessRequest, terms: BuildParams) {
  // Built first, so a missing relay account rejects before the transfer is signed.
  const commission = await gaslessInternal(
    wallet,
    request.jetton.walletAddress,
    POINT_ONE_TON,
    request.commission,
  );
  const params = {
    ...toJettonParams({ ...request, jettonTransferAmount: POINT_ONE_TON }, terms),
    excessesAccount: wallet.battery.excessesAccount,
  };
  // One signature covers both messages, the transfer first and the commission after it, so the
  // relay can't be handed one without the other.
  return buildJettonSignerBoc(wallet, params, 'internal', [commission]);
}

/** The message that pays the relay its commission. */
export async function gaslessInternal(
  wallet: Wallet,
  jettonWalletAddress: string,
  value: bigint | undefined,
  commission: bigint,
): Promise<MessageRelaxed> {
  const relay = await wallet.battery.getExcessesAccount();
  if (!relay) {
    throw new GaslessError(t('send_gasless_unavailable'));
  }
  // The relay's account receives both the commission and the unused TON. No TON is forwarded with
  // it; the op code in the forward body marks the payment as a relay fee.
  const body = createJettonTransferBody({
    jettonAmount: commission,
    receiverAddress: relay,
    excessesAddress: relay,
    forwardAmount: 0n,
    forwardBody: beginCell().storeUint(OpCodes.VD_RELAYER_FEE, 32).endCell(),
  });
  return internal({ to: jettonWalletAddress, value: value ?? ONE_TON, bounce: true, body });
}

async function buildJettonSignerBoc(
  wallet: Wallet,
  params: JettonTransferParams,
  authType?: AuthType,
  extraMessages: MessageRelaxed[] = [],
) {
  const { jetton, jettonTransferAmount: value, isEstimate, seqno, timeout, signal } = params;
  const { customPayload, stateInit } = await loadCustomPayload(wallet, jetton);
  const body = createJettonTransferBody({
    jettonAmount: params.jettonAmount,
    receiverAddress: params.recipient,
    excessesAddress: params.excessesAccount ?? wallet.contract,
    forwardBody: params.payload,
    customPayload,
  });
  // Goes to the sender's own jetton wallet, which moves the tokens; the recipient appears only in
  // the body. The stateInit is undefined unless a compressed jetton's reply brought one.
  const message = internal({ to: jetton.walletAddress, value, bounce: true, body, init: stateInit });
  return buildSignerBoc(
    wallet,
    { isEstimate, seqno, timeout, signal, messages: [message, ...extraMessages] },
    authType,
  );
}

/** A compressed jetton is claimed with its first transfer, which also deploys the jetton wallet. */
async function loadCustomPayload({ skyvane, address }: Wallet, jetton: JettonBalanceModel) {
  if (!jetton.isCompressed) return {};
  // A failure here is swallowed while emulating, but the final build asks again, and a rejection
  // there ends the send.
  const reply = await skyvane.jettons.getJettonTransferPayload(address.ton.raw, jetton.jettonAddress);
  return {
    customPayload: reply.custom_payload ? cellFromHex(reply.custom_payload) : undefined,
    stateInit: reply.state_init ? loadStateInit(cellFromHex(reply.state_init).beginParse()) : undefined,
  };
}
