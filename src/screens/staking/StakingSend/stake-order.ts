import { Cell } from '@ton/core';
import { t } from '@/i18n/translator';
import { requireIdleBattery } from '@/shared/battery/requireIdleBattery';
import type { AmountValue } from '@/shared/components/AmountInput/useAmountField';
import { askToProceed } from '@/shared/components/askToProceed';
import { NFTOperationError } from '@/shared/signing/ActionFooter/NFTOperationError';
import { StakingTransactionType } from '@/shared/staking/usePoolInfo';
import { asNanoAmount, asPlainAmount, type PlainAmount, toBN } from '@/utils/amounts/amount';
import { formatter } from '@/utils/amounts/formatter';
import { parseLocaleNumber } from '@/utils/amounts/input';
import { fromNano, toNano } from '@/utils/amounts/units';
import { HttpError } from '@/utils/requests/http';
import type { PoolInfo } from '@/wallet/indexer/replies/staking';
import { PoolImplementationType } from '@/wallet/indexer/words';
import type { JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import { type Abortable, loadTerms } from '@/wallet/send/build-boc';
import { buildCallBoc, type ContractCall, emulateCall } from '@/wallet/send/contract-call';
import { getFee, getWholeFee } from '@/wallet/send/emulate-boc';
import { IndexerLatencyError, mayHaveSent } from '@/wallet/send/errors';
import { cancelForShortfall, findShortfall, getUpfrontFee, requireJettons } from '@/wallet/send/funds';
import { assertNoUnansweredSend } from '@/wallet/send/previous-send';
import { sendBoc } from '@/wallet/send/send-boc';
import type { Wallet } from '@/wallet/Wallet';
import { isCollectOnItsWay, rememberCollect } from './collects';
import {
  getDepositFee,
  getStakeSignRawMessage,
  getWithdrawalAlertFee,
  getWithdrawalFee,
} from './pool-messages';

const { DEPOSIT, WITHDRAWAL, WITHDRAWAL_CONFIRM } = StakingTransactionType;

export interface StakeRequest {
  pool: PoolInfo;
  transactionType: StakingTransactionType;
  /** In TON. Nobody enters what a collect takes. */
  amount: AmountValue;
  /** What the wallet has of a liquid pool's jetton, and TON for one of it. */
  holding?: JettonBalanceModel;
  rate: number;
}

/** What the user confirms is what is signed. */
export interface StakeOrder extends Pick<StakeRequest, 'pool' | 'transactionType'> {
  /** In TON: what is staked, asked back or collected. */
  amount: PlainAmount;
  call: ContractCall;
  /** What a liquid withdrawal takes of the pool's jetton, in its smallest units. */
  burnt?: { holding: JettonBalanceModel; units: bigint };
}

/** An order that the pool would refuse, or take for another one. */
class StakeRefusal extends NFTOperationError {}

export const isLiquid = ({ implementation }: PoolInfo) => implementation === PoolImplementationType.LiquidTF;

/** Rejects with an `NFTOperationError` that tells the user what can't be done. */
export async function createStakeOrder(wallet: Wallet, request: StakeRequest): Promise<StakeOrder> {
  const { pool, transactionType } = request;
  const nano = await getNano(wallet, request);
  const burnt = isLiquid(pool) && transactionType === WITHDRAWAL ? getBurnt(request, nano) : undefined;
  const call = createCall(wallet, request, burnt?.units ?? nano);
  const kept = transactionType === DEPOSIT ? getDepositFee(pool) : 0n;
  return { pool, transactionType, amount: fromNano(nano - kept), call, burnt };
}

async function getNano(wallet: Wallet, request: StakeRequest): Promise<bigint> {
  const { pool, transactionType, amount } = request;
  if (transactionType === WITHDRAWAL_CONFIRM) return loadCollectable(wallet, pool);
  const entered = BigInt(toNano(parseLocaleNumber(amount.value)));
  if (transactionType === WITHDRAWAL || isLiquid(pool) || !amount.all) return entered;

  // A whole balance pays its own fee. Until the user confirms, the fee can grow a little.
  const { ton } = await wallet.balances.load();
  const balance = BigInt(toNano(ton));
  const fee = getUpfrontFee(await emulateCall(wallet, createCall(wallet, request, balance)));
  const rest = balance - 2n * fee;
  if (rest >= BigInt(pool.min_stake)) return rest;
  const minAmount = fromNano(pool.min_stake);
  throw new StakeRefusal(
    t('send_screen_steps.amount.less_than_min_with_symbol', { minAmount, symbol: 'TON' }),
  );
}

/** The amount is in nanotons, or in units of the jetton that a liquid withdrawal burns. */
function createCall(wallet: Wallet, request: StakeRequest, nano: bigint): ContractCall {
  const { pool, transactionType, amount, holding } = request;
  const isWithdrawal = transactionType === WITHDRAWAL;
  const message = getStakeSignRawMessage(
    pool,
    nano,
    transactionType,
    wallet.address.ton.raw,
    // To a Whales pool this means everything, and a collect takes only what is ready.
    isWithdrawal && amount.all,
    holding,
  );
  const body = Cell.fromBase64(message.payload ?? '');
  return { address: message.address, amount: BigInt(message.amount), body };
}

function getBurnt({ amount, holding, rate }: StakeRequest, nano: bigint) {
  if (!holding) throw new StakeRefusal(t('staking.no_funds'));
  const held = toNano(holding.balance, holding.metadata.decimals);
  return { holding, units: BigInt(amount.all ? held : asNanoAmount(toBN(nano).div(rate))) };
}

/** The nanotons that a collect would bring now. A liquid pool pays out by itself. */
async function loadCollectable(wallet: Wallet, pool: PoolInfo): Promise<bigint> {
  const position = isLiquid(pool) ? undefined : await wallet.staking.fetchPosition(pool.address);
  const isTf = pool.implementation === PoolImplementationType.Tf;
  // A TF pool pays out the whole stake, and once that has left it, what is ready.
  const stake = isTf ? BigInt(position?.amount ?? 0) : 0n;
  const ready = stake || BigInt(position?.ready_withdraw ?? 0);
  if (ready === 0n || (await isCollectOnItsWay(wallet, pool, ready))) {
    throw new StakeRefusal(t('staking.nothing_ready'));
  }
  return ready;
}

/** In TON; absent while the emulation tells of none. */
export async function estimateStakeFee(wallet: Wallet, order: StakeOrder): Promise<PlainAmount | undefined> {
  const emulation = await emulateCall(wallet, order.call);
  // A withdrawal may bring the stake at once, which is no refund.
  const isDeposit = order.transactionType === DEPOSIT;
  const fee = isDeposit ? getWholeFee(emulation, BigInt(toNano(order.amount))) : getFee(emulation);
  return fee === 0n ? undefined : fromNano(fee < 0n ? -fee : fee);
}

interface SendOptions extends Abortable {
  totalFee?: PlainAmount;
}

/** Signs and sends. Rejects with `CanceledActionError` when the user backs out, or has been told why not. */
export async function sendStake(wallet: Wallet, order: StakeOrder, options: SendOptions): Promise<void> {
  const { pool, transactionType, call, burnt } = order;
  const { signal } = options;
  await assertNoUnansweredSend(wallet);
  await requireIdleBattery(wallet);
  if (burnt) await requireJettons(wallet, burnt.holding, burnt.units, { signal });
  await requireFunds(wallet, order, options);
  if (transactionType === DEPOSIT && !isLiquid(pool) && !signal?.aborted)
    await warnOfSmallRest(wallet, order);

  const terms = await loadTerms(wallet);
  // After the seqno: a collect from another phone, made while this one asks for the passcode, then voids this one.
  const ready = transactionType === WITHDRAWAL_CONFIRM ? await requireCollectable(wallet, order) : undefined;
  const boc = await buildCallBoc(wallet, call, { ...terms, signal });
  await (ready ? sendCollect(wallet, pool, boc, ready) : sendBoc(wallet, boc, false));
}

/** Remembers the collect before it leaves, for the app may end at any time, and until it surely didn't happen. */
async function sendCollect(wallet: Wallet, pool: PoolInfo, boc: string, ready: bigint) {
  const remember = () => rememberCollect(wallet, pool, ready);
  const forget = await remember();
  try {
    await sendBoc(wallet, boc, false);
    // The answer may have taken minutes.
    await remember();
  } catch (error) {
    await (mayHaveSent(error) ? remember() : forget());
    throw error;
  }
}

/** A Whales pool would unstake what isn't ready any more. */
async function requireCollectable(wallet: Wallet, { pool, amount }: StakeOrder) {
  const ready = await loadCollectable(wallet, pool).catch((error) => {
    throw error instanceof HttpError ? new IndexerLatencyError() : error;
  });
  if (ready < BigInt(toNano(amount))) throw new StakeRefusal(t('staking.nothing_ready'));
  return ready;
}

async function requireFunds(
  wallet: Wallet,
  { pool, transactionType, call }: StakeOrder,
  { totalFee: fee = asPlainAmount('0.1'), signal }: SendOptions,
) {
  const emulation = await emulateCall(wallet, call).catch(() => null);
  const cost = { amount: call.amount, emulation, withRestricted: true };
  const shortfall = await findShortfall(wallet, cost);
  if (!shortfall) return;
  // Of a withdrawal's value, most comes back.
  const stakingFee = transactionType === DEPOSIT ? undefined : Number(fromNano(getWithdrawalFee(pool)));
  cancelForShortfall(wallet, { ...shortfall, stakingFee, fee }, { signal });
}

async function warnOfSmallRest({ balances }: Wallet, { pool, call }: StakeOrder) {
  const { isLoaded, ton } = balances.state.data;
  const rest = BigInt(toNano(ton)) - call.amount;
  if (!isLoaded || rest >= getWithdrawalAlertFee(pool)) return;
  const amount = formatter.format(fromNano(getWithdrawalAlertFee(pool, true)));
  await askToProceed(
    t('staking.withdrawal_fee_warning.title'),
    t('staking.withdrawal_fee_warning.message', { amount }),
    t('staking.withdrawal_fee_warning.continue'),
  );
}
