/*
 * Signs a raw request with the wallet's key and sends it, after checks on the battery, earlier
 * sends, time and funds. One deadline is set up front, goes into each signed message and is
 * checked again once signing is done. A Ledger wallet gets one transfer per message, signed in a
 * row and then sent in turn; any other wallet packs all messages into a single transfer. Both ways
 * give back a BOC for the caller's success callback, and a rejection on the way keeps that
 * callback from running.
 */
import { t } from '@/i18n/translator';
import { requireIdleBattery } from '@/shared/battery/requireIdleBattery';
import { NFTOperationError } from '@/shared/signing/ActionFooter/NFTOperationError';
import type { FooterTask } from '@/shared/signing/ActionFooter/useActionFooter';
import { rebuildMessagesWithCustomPayload } from '@/shared/signing/rebuildMessagesWithCustomPayload';
import { getCost } from '@/shared/signing/request';
import { Events, SendAnalyticsFrom, trackEvent } from '@/store/analytics';
import type { Routes } from '@/utils/routes';
import { delay } from '@/utils/timing/delay';
import { delayInView } from '@/utils/timing/delayInView';
import { tonAddress } from '@/wallet/address/tonAddress';
import { cellFromBase64 } from '@/wallet/contracts/cellFromBase64';
import { getCorrectedTime, getRawTimeFromLiteserverSafely, TRANSFER_TTL } from '@/wallet/proof/chain-clock';
import {
  buildSignerBoc,
  DEFAULT_SEND_MODE,
  describeBody,
  MIN_LEDGER_APP_VERSION,
  signUnlessAborted,
} from '@/wallet/send/build-boc';
import { requireFunds } from '@/wallet/send/funds';
import { assertNoUnansweredSend } from '@/wallet/send/previous-send';
import { sendBoc, sendBocWithBattery, sendInTurn } from '@/wallet/send/send-boc';
import { getWalletSeqno } from '@/wallet/send/seqno';
import { externalMessage } from '@/wallet/transactions/externalMessage';
import {
  getBounceFlagFromAddress,
  parseSignRawMessages,
  parseStateInit,
} from '@/wallet/transactions/sign-raw';
import type { Wallet } from '@/wallet/Wallet';

export type SignRawRequest = Omit<Routes['SignRaw'], 'walletIdentifier'>;

interface Deadline {
  /** The signed message's valid-until time. */
  timeout: number;
  /**
   * Runs before the key is asked for, and again after signing, because a passcode or a device can
   * hold things up past the timeout.
   */
  assertNotPassed(): void;
}

const SUCCESS_REPORT_DELAY_MS = 1750;
const LEDGER_PAUSE_MS = 800;

/** The usual lifetime by the chain's clock, but no later than the request's own expiry. */
async function createDeadline(wallet: Wallet, { params, options }: SignRawRequest): Promise<Deadline> {
  const chainTime = await getRawTimeFromLiteserverSafely(wallet.skyvane);
  // An absent expiry, or one of 0, turns into Infinity and so can't win the minimum: with 1100 and
  // 0, only 1100 competes with the usual lifetime.
  const expiries = [params.valid_until, options.expires_sec].map((expiry) => expiry || Infinity);
  const timeout = Math.floor(Math.min(chainTime + TRANSFER_TTL, ...expiries));
  return {
    timeout,
    assertNotPassed() {
      if (timeout <= getCorrectedTime()) throw new NFTOperationError(t('nft_operations_expired'));
    },
  };
}

async function sendInOneTransfer(
  wallet: Wallet,
  { params, isBattery }: SignRawRequest,
  deadline: Deadline,
  signal?: AbortSignal,
) {
  const rebuilt = await rebuildMessagesWithCustomPayload(params.messages, wallet);
  const messages = parseSignRawMessages(
    rebuilt,
    isBattery ? await wallet.battery.getExcessesAccount() : null,
  );
  const transfer = {
    messages,
    timeout: deadline.timeout,
    mustExpire: true,
    seqno: await getWalletSeqno(wallet),
    signal,
  };
  const boc = await buildSignerBoc(wallet, transfer, isBattery ? 'internal' : 'external');

  deadline.assertNotPassed();
  // A refusal by the battery rejects as it is. Turning to sendBoc instead would have the wallet
  // pay unasked, and this BOC was built for the internal way.
  await (isBattery ? sendBocWithBattery(wallet, boc) : sendBoc(wallet, boc, false));
  return boc;
}

/** One transfer for each message. All are signed before any is sent, so that cancelling sends nothing. */
async function signOnLedger(
  wallet: Wallet,
  { params }: SignRawRequest,
  { timeout }: Deadline,
  signal?: AbortSignal,
) {
  // Read once for the whole run, as nothing is sent until all are signed: from 5, three messages
  // get 5, 6 and 7.
  const seqno = await getWalletSeqno(wallet);

  const bocs: string[] = [];
  for (const [index, { address, amount, payload, stateInit }] of params.messages.entries()) {
    if (index > 0) await delay(LEDGER_PAUSE_MS);
    const transaction = {
      to: tonAddress(address),
      sendMode: DEFAULT_SEND_MODE,
      seqno: seqno + index,
      timeout,
      bounce: getBounceFlagFromAddress(address),
      amount: BigInt(amount),
      payload: payload ? await describeBody(cellFromBase64(payload)) : undefined,
      stateInit: parseStateInit(stateInit),
    };
    const body = await signUnlessAborted(signal, () =>
      wallet.signer.signLedgerTransaction(transaction, MIN_LEDGER_APP_VERSION),
    );
    bocs.push(externalMessage(wallet.contract, seqno, body).toBoc().toString('base64'));
  }
  return bocs;
}

async function sendWithLedger(
  wallet: Wallet,
  request: SignRawRequest,
  deadline: Deadline,
  signal?: AbortSignal,
) {
  const bocs = await signOnLedger(wallet, request, deadline, signal);
  deadline.assertNotPassed();

  // The order matters, since the wallet contract takes a seqno only when the one before it has
  // been used up. If one fails, those before it may have gone through.
  await sendInTurn(
    wallet,
    bocs.map((boc) => (send) => send(boc)),
  );
  // The last BOC stands for the whole run. A request without messages has none, and sendSignRaw
  // then reports no success.
  return bocs.at(-1);
}

/**
 * The footer's task: signs the request with the wallet's kind of key, sends it, and tells the caller. `signal` cancels it
 * until it is signed.
 */
export async function sendSignRaw(
  wallet: Wallet,
  request: SignRawRequest,
  { startLoading }: Parameters<FooterTask>[0],
  signal?: AbortSignal,
): Promise<void> {
  await requireIdleBattery(wallet);
  startLoading();

  await assertNoUnansweredSend(wallet);
  const deadline = await createDeadline(wallet, request);
  // Stands before the funds and the key, so that a request already out of time asks for no
  // passcode.
  deadline.assertNotPassed();
  // The balance may have changed while the sheet was open.
  if (!request.isBattery) {
    // Left out with a battery, which can serve a wallet that holds no TON at all.
    await requireFunds(wallet, { ...getCost(request.params.messages, request.consequences), signal });
  }

  const boc = await (wallet.isLedger ? sendWithLedger : sendInOneTransfer)(wallet, request, deadline, signal);
  if (boc && request.onSuccess) {
    trackEvent(Events.SendSuccess, { from: SendAnalyticsFrom.SignRaw });
    await delayInView(SUCCESS_REPORT_DELAY_MS);
    request.onSuccess(boc);
  }
}
