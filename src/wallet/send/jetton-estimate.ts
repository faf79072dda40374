/*
 * Estimates the fee of a jetton transfer and settles who would pay it. Each candidate payer gets a
 * draft of the transfer built for it, which is then emulated or quoted; the first that can pay
 * ends the search. A battery that fails or declines is passed over in silence, whereas an error
 * from a later candidate ends the whole search and becomes a toast with an unknown fee. The
 * caller's seqno and timeout, where given, replace the loaded ones in every draft.
 */
import { asNanoAmount } from '@/utils/amounts/amount';
import { toNano } from '@/utils/amounts/units';
import { compareAddresses } from '../address/helpers';
import { config } from '../config/config';
import type { JettonBalanceModel } from '../managers/JettonBalanceModel';
import { WalletContractFeature } from '../model/contract-version';
import { SignerType } from '../transactions/ledger-transaction';
import type { Wallet } from '../Wallet';
import { type BuildParams, loadTerms } from './build-boc';
import { emulateBocWithRelayer, getWholeFee } from './emulate-boc';
import { reportFailedEstimate, type TransferFeeEstimate } from './estimate';
import { cancelForShortfall, findShortfall, type ShortfallOptions } from './funds';
import {
  buildGaslessBoc,
  buildJettonTransferBoc,
  emulateJettonTransfer,
  getJettonTransferAmount,
  type JettonTransferRequest,
  toJettonParams,
} from './jetton-transfer';

export interface JettonEstimateRequest extends JettonTransferRequest, ShortfallOptions {
  /** True if absent. */
  preferGasless?: boolean;
  /**
   * Asks for the commission even if `preferGasless` is false, and marks the result as forced.
   * Without a usable quote, the wallet's TON is still tried.
   */
  forceGasless?: boolean;
}

/**
 * Finds who pays, in this order: the battery; the jetton itself, if preferred; the wallet's TON; the jetton after all.
 * Rejects only with a `CanceledActionError`, after opening the insufficient-funds sheet, or with a `MismatchError`.
 */
export async function estimateJettonTransferFee(
  wallet: Wallet,
  request: JettonEstimateRequest,
  seqno?: number,
  timeout?: number,
): Promise<TransferFeeEstimate> {
  try {
    const loaded = await loadTerms(wallet);
    const terms = { isEstimate: true, seqno: seqno ?? loaded.seqno, timeout: timeout ?? loaded.timeout };
    // The `await` keeps a rejection inside this `try`; without it, the error would reach the
    // caller unreported.
    return await choosePayer(wallet, request, terms);
  } catch (error) {
    return reportFailedEstimate(wallet, error, request);
  }
}

async function choosePayer(
  wallet: Wallet,
  request: JettonEstimateRequest,
  terms: BuildParams,
): Promise<TransferFeeEstimate> {
  const { shouldAttemptWithRelayer, preferGasless = true, forceGasless = false } = request;

  const byBattery =
    shouldAttemptWithRelayer && (await estimateBattery(wallet, request, terms).catch(() => null));
  if (byBattery) return byBattery;

  // Asked even when gasless isn't wanted, since the result tells whether it could be chosen.
  const canGoGasless = await isGaslessJetton(wallet, request.jetton);
  const wantsGasless = preferGasless || forceGasless;
  const preferred = canGoGasless && wantsGasless && (await estimateGasless(wallet, request, terms));
  if (preferred) return { ...preferred, isForcedGasless: forceGasless };
  // Stays false when gasless was wanted but gave no quote, so the fallback below doesn't ask for
  // the same quote twice.
  const supportsGasless = canGoGasless && !wantsGasless;

  const { emulateResult: emulation } = await emulateJettonTransfer(wallet, toJettonParams(request, terms));
  const fee = getWholeFee(emulation);
  // The fee shown is the net one, but the balance has to cover the TON attached to the transfer
  // plus the wallet's own upfront fee, even if part of it comes back later.
  const shortfall = await findShortfall(wallet, { amount: getJettonTransferAmount(fee), emulation });
  if (!shortfall) return { fee: asNanoAmount(fee), battery: false, gasless: false, supportsGasless };

  // Overrides the user's preference, as the TON doesn't suffice. If this fails too,
  // `cancelForShortfall` throws, and its error passes through `reportFailedEstimate` unchanged.
  const forced = supportsGasless && (await estimateGasless(wallet, request, terms));
  return forced ? { ...forced, isForcedGasless: true } : cancelForShortfall(wallet, shortfall, request);
}

async function estimateBattery(wallet: Wallet, request: JettonEstimateRequest, terms: BuildParams) {
  // A transfer to the battery's own fund receiver recharges it, so it is emulated even at a zero
  // balance.
  const isRecharge = compareAddresses(request.recipient, await wallet.battery.getFundReceiver());
  const boc = await buildJettonTransferBoc(
    wallet,
    SignerType.Signer,
    toJettonParams(request, terms),
    'internal',
  );
  const { emulateResult, battery } = await emulateBocWithRelayer(wallet, boc, isRecharge);
  return battery
    ? { fee: asNanoAmount(getWholeFee(emulateResult)), battery, gasless: false, supportsGasless: false }
    : null;
}

async function isGaslessJetton(wallet: Wallet, { jettonAddress }: JettonBalanceModel) {
  // These conditions need no request, so they come before the recharge methods are loaded.
  const isAvailable =
    wallet.isSupportedByContract(WalletContractFeature.GASLESS) &&
    config.get('gasless_enabled') &&
    wallet.tonProof.tonProofToken;
  if (!isAvailable) return false;
  const methods = await wallet.battery.getRechargeMethods();
  return methods.some(
    (method) => method.support_gasless && compareAddresses(method.jetton_master, jettonAddress),
  );
}

/** Null without a quote, or when the jetton balance doesn't bear it. */
async function estimateGasless(wallet: Wallet, request: JettonEstimateRequest, terms: BuildParams) {
  const { isSendAll, sendAmountNano } = request;
  const { jettonAddress, balance, metadata } = request.jetton;
  const { decimals, symbol } = metadata;
  if (!(await wallet.battery.getExcessesAccount())) return null;

  // One unit stands in for the commission, and for a send-all's amount, which has to leave room for it.
  const draft = { ...request, sendAmountNano: isSendAll ? 1n : sendAmountNano, commission: 1n };
  const payload = await buildGaslessBoc(wallet, draft, terms);
  const cost = await wallet.battery.estimateGaslessCost({
    jettonMaster: jettonAddress,
    payload,
    battery: false,
  });
  if (!cost) return null;
  // With a balance of 10 and 6 decimals, sending 9900000 units at a commission of 150000 would
  // need 10050000 of 10000000, so the answer is null. A send-all skips this test.
  if (!isSendAll && sendAmountNano + BigInt(cost.commission) > BigInt(toNano(balance, decimals))) return null;

  const customFeeCurrency = { jetton_master: jettonAddress, decimals, symbol };
  // This fee counts the jetton's smallest units, not nanotons; `customFeeCurrency` carries the
  // decimals and symbol to read it by.
  return { fee: cost.commission, customFeeCurrency, battery: false, gasless: true, supportsGasless: true };
}
