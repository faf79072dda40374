import type { Cell } from '@ton/core';
import { t } from '@/i18n/translator';
import { createNftTransferBody } from '../contracts/bodies';
import type { MessageConsequences } from '../indexer/replies/events';
import { ActionStatusEnum } from '../indexer/words';
import { BASE_FORWARD_AMOUNT, ONE_TON } from '../model/ton-constants';
import type { Wallet } from '../Wallet';
import { type Abortable, loadTerms } from './build-boc';
import { buildCallBoc, type ContractCall, emulateCall, sendCall } from './contract-call';
import { emulateBocWithRelayer, getWholeFee } from './emulate-boc';
import { SendError } from './errors';
import { assertNoUnansweredSend } from './previous-send';
import { sendBocWithBattery } from './send-boc';

export interface NftTransfer extends Abortable {
  nftAddress: string;
  recipient: string;
  /** A text comment or an encrypted one. */
  payload?: Cell;
}

export interface NftTransferQuote {
  /** In nanotons; negative when more comes back than is spent. */
  fee: bigint;
  /** The battery pays. */
  isBattery: boolean;
}

/** The item has left the wallet, or its contract lets nobody move it. Nothing was signed. */
export class NftTransferError extends SendError {
  override name = 'NftTransferError';
  constructor() {
    super(t('nft_transfer.would_fail'));
  }
}

/** Asks the battery first if it may pay. */
export async function estimateNftTransfer(
  wallet: Wallet,
  transfer: NftTransfer,
  withBattery: boolean,
): Promise<NftTransferQuote> {
  const call = describe(wallet, transfer, ONE_TON);
  // A Ledger's transfers never go through the relay.
  const relayed = withBattery && !wallet.isLedger && (await emulateRelayed(wallet, call).catch(() => null));
  const foreseen = relayed ? relayed.emulateResult : await emulateCall(wallet, call);
  assertMoves(foreseen);
  return { fee: getWholeFee(foreseen), isBattery: Boolean(relayed) };
}

/** On the terms of the estimate that the user confirmed. */
export async function sendNft(wallet: Wallet, transfer: NftTransfer, { fee, isBattery }: NftTransferQuote) {
  // What isn't used up comes back.
  const amount = (fee > 0n ? fee : 0n) + BASE_FORWARD_AMOUNT;
  const { signal } = transfer;
  if (!isBattery) {
    return sendCall(wallet, describe(wallet, transfer, amount), { signal, review: assertMoves });
  }

  await assertNoUnansweredSend(wallet);
  const excessesAccount = await wallet.battery.getExcessesAccount();
  const call = describe(wallet, transfer, amount, excessesAccount);
  assertMoves(await emulateCall(wallet, call).catch(() => null));
  const terms = await loadTerms(wallet, await wallet.battery.getBatteryTTL());
  const boc = await buildCallBoc(wallet, call, { ...terms, signal }, 'internal');
  await sendBocWithBattery(wallet, boc);
}

/** The chain would take the gas and leave the item where it is. */
function assertMoves(foreseen: MessageConsequences | null) {
  const willFail = foreseen?.event.actions.some(
    ({ type, status }) => type === 'NftItemTransfer' && status === ActionStatusEnum.Failed,
  );
  if (willFail) throw new NftTransferError();
}

function describe(
  wallet: Wallet,
  { nftAddress, recipient, payload }: NftTransfer,
  amount: bigint,
  excessesAccount?: string | null,
): ContractCall {
  const body = createNftTransferBody({
    newOwnerAddress: recipient,
    excessesAddress: excessesAccount ?? wallet.contract,
    // Without words, new owners expect an empty comment; a Ledger shows none.
    forwardBody: payload ?? (wallet.isLedger ? null : ''),
  });
  return { address: nftAddress, amount, body };
}

/** Null when the battery wouldn't pay. */
async function emulateRelayed(wallet: Wallet, call: ContractCall) {
  const params = { ...(await loadTerms(wallet)), isEstimate: true };
  const emulation = await emulateBocWithRelayer(wallet, await buildCallBoc(wallet, call, params, 'internal'));
  return emulation.battery ? emulation : null;
}
