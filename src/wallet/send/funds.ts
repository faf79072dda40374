import { asNanoAmount, asPlainAmount, type NanoAmount, type PlainAmount } from '@/utils/amounts/amount';
import { toNano } from '@/utils/amounts/units';
import { Logger } from '@/utils/errors/logger';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import type { MessageConsequences } from '../indexer/replies/events';
import type { JettonBalanceModel } from '../managers/JettonBalanceModel';
import { isMarkedUnverified } from '../managers/token-trust';
import { POINT_ONE_TON } from '../model/ton-constants';
import { debugLogPort, openSheetPort } from '../ports';
import type { Wallet } from '../Wallet';
import type { Abortable } from './build-boc';
import { getFee, getTransactionFee } from './emulate-boc';
import { MismatchError } from './errors';

// The chain accepts a transfer that the wallet can't cover: it takes the fee and sends nothing.

/** Both in smallest units. */
export interface Shortfall {
  totalAmount: NanoAmount;
  balance: NanoAmount;
}

export interface ShortfallDetails extends Shortfall {
  /** Absent for Toncoin, and only then: any token can be called "TON". */
  currency?: string;
  decimals?: number;
  isUnverified?: boolean;
  /** The TON that a staking operation attaches. */
  stakingFee?: number;
  /** That operation's estimated fee in TON. */
  fee?: string;
  /** The amount is a pool's minimum. */
  isStakingDeposit?: boolean;
}

export interface InsufficientFundsParams extends ShortfallDetails {
  /** The wallet that lacks the money. */
  walletIdentifier: string;
}

/** For a caller that may not open the insufficient-funds sheet at once, or not at all: whoever has aborted gets none. */
export interface ShortfallOptions extends Abortable {
  showShortfall?(params: InsufficientFundsParams): unknown;
}

export interface Cost extends ShortfallOptions {
  /** The nanotons of all messages together. */
  amount: bigint;
  /** Gives the fee, best from `emulateWithAmpleBalance`. Without it only the amount is checked. */
  emulation?: MessageConsequences | null;
  /** Counts a lockup wallet's restricted TON too. */
  withRestricted?: boolean;
}

export function openInsufficientFundsModal(params: InsufficientFundsParams): true {
  openSheetPort.get()('InsufficientFunds', params);
  return true;
}

/** Null when the balance covers the messages and the fee. If it can't be reloaded, the last known one counts. */
export async function findShortfall(wallet: Wallet, cost: Cost): Promise<Shortfall | null> {
  const balances = (await loadBalances(wallet)) ?? wallet.balances.state.data;
  if (!balances.isLoaded) return null;
  const balance = nano(balances.ton) + (cost.withRestricted ? nano(balances.tonRestricted) : 0n);
  const total = cost.amount + (cost.emulation ? getUpfrontFee(cost.emulation) : 0n);
  return total > balance ? { totalAmount: asNanoAmount(total), balance: asNanoAmount(balance) } : null;
}

/** On a shortfall, opens the insufficient-funds sheet and cancels. */
export async function requireFunds(wallet: Wallet, cost: Cost): Promise<void> {
  const shortfall = await findShortfall(wallet, cost);
  if (shortfall) cancelForShortfall(wallet, shortfall, cost);
}

/** For a send-all, which takes whatever is there by then. An earlier token transfer may still return its excess. */
export async function requireShownBalance(
  wallet: Wallet,
  shown: bigint,
  { signal }: Abortable = {},
): Promise<void> {
  const { ton } = (await loadBalances(wallet)) ?? wallet.balances.state.data;
  const change = nano(ton) - shown;
  if (change <= POINT_ONE_TON && change >= -POINT_ONE_TON) return;
  throw signal?.aborted ? new CanceledActionError() : new MismatchError();
}

/** As `requireFunds`, for an amount in the jetton's smallest units. */
export async function requireJettons(
  wallet: Wallet,
  jetton: JettonBalanceModel,
  amount: bigint,
  options?: ShortfallOptions,
): Promise<void> {
  await wallet.jettons.load();
  const { isLoaded, error } = wallet.jettons.state.data;
  // A jetton that was just spent whole is no longer listed.
  const spent = isLoaded && !error ? { ...jetton, balance: asPlainAmount('0') } : jetton;
  const loaded = wallet.jettons.getLoadedJetton(jetton.jettonAddress) ?? spent;
  requireLoadedJettons(wallet, loaded, amount, options);
}

/** As `requireJettons`, for a balance that has just been loaded. */
export function requireLoadedJettons(
  wallet: Wallet,
  jetton: JettonBalanceModel,
  amount: bigint,
  options?: ShortfallOptions,
): void {
  const { symbol: currency, decimals } = jetton.metadata;
  const balance = toNano(jetton.balance, decimals);
  if (amount > BigInt(balance)) {
    const isUnverified = isMarkedUnverified(jetton);
    const shortfall = { totalAmount: asNanoAmount(amount), balance, currency, decimals, isUnverified };
    cancelForShortfall(wallet, shortfall, options);
  }
}

export function cancelForShortfall(
  wallet: Wallet,
  params: ShortfallDetails,
  { showShortfall = openInsufficientFundsModal, signal }: ShortfallOptions = {},
): never {
  if (!signal?.aborted) showShortfall({ ...params, walletIdentifier: wallet.identifier });
  throw new CanceledActionError();
}

/** The quick test, without a fee. The balance is null when it can't be loaded. */
export async function checkIsInsufficient(amount: bigint | NanoAmount, wallet: Wallet) {
  const balances = await loadBalances(wallet);
  return balances
    ? { insufficient: BigInt(amount) > nano(balances.ton), balance: toNano(balances.ton) }
    : { insufficient: false, balance: null };
}

const nano = (amount: PlainAmount) => BigInt(toNano(amount));

async function loadBalances(wallet: Wallet) {
  try {
    return await wallet.balances.load();
  } catch (error) {
    debugLogPort.get()('[checkIsInsufficient]: error', Logger.getErrorMessage(error));
    return null;
  }
}

/**
 * What the wallet's own transaction costs on top of its messages. The net fee differs both ways: it includes gas that
 * the attached TON pays, and refunds that come too late to help.
 */
export function getUpfrontFee(emulation: MessageConsequences): bigint {
  const transaction = emulation.trace?.transaction;
  if (transaction?.action_phase) return getTransactionFee(transaction);
  const fee = getFee(emulation);
  return fee > 0n ? fee : 0n;
}
