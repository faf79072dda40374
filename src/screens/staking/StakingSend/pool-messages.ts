import { beginCell, type Cell, comment } from '@ton/core';
import { StakingTransactionType } from '@/shared/staking/usePoolInfo';
import { asNanoAmount } from '@/utils/amounts/amount';
import { tonAddress } from '@/wallet/address/tonAddress';
import { getWalletQueryId } from '@/wallet/contracts/query-ids';
import type { PoolInfo } from '@/wallet/indexer/replies/staking';
import { PoolImplementationType } from '@/wallet/indexer/words';
import type { JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import { ONE_TON } from '@/wallet/model/ton-constants';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';
import { Address } from '@/wallet/vd';

/* What each kind of pool contract wants to be told, in nanotons. */

type Pool = Pick<PoolInfo, 'address' | 'implementation'>;

const GAS_LIMIT = 100_000n;
/** Tells the liquid pool through which app a stake came. */
const PARTNER_CODE = 0x5b7ce;

const createOrder = (operation: number) =>
  beginCell().storeUint(operation, 32).storeUint(getWalletQueryId(), 64);

export const createWhalesAddStakeCommand = () => createOrder(0x7bcd1fef).storeCoins(GAS_LIMIT).endCell();

/** 0 asks for everything. */
export const createWhalesWithdrawStakeCell = (amount: bigint) =>
  createOrder(0xda803efd).storeCoins(GAS_LIMIT).storeCoins(amount).endCell();

export const createTfAddStakeCommand = () => comment('d');
export const createTfWithdrawStakeCell = () => comment('w');

export const createLiquidTfAddStakeCommand = () =>
  createOrder(0x47d54391).storeUint(PARTNER_CODE, 64).endCell();

/** Burns the pool's tokens, of which the amount is. The stake comes back when the cycle ends. */
export const createLiquidTfWithdrawStakeCell = (amount: bigint, responseAddress: string) =>
  createOrder(0x595f07bc)
    .storeCoins(amount)
    .storeAddress(tonAddress(responseAddress))
    .storeMaybeRef(beginCell().storeBit(true).storeBit(false).endCell())
    .endCell();

/** What a withdrawal carries. The pool returns what it doesn't use. */
export function getWithdrawalFee({ implementation }: Pool): bigint {
  switch (implementation) {
    case PoolImplementationType.Whales:
      return ONE_TON / 5n;
    case PoolImplementationType.Tf:
    case PoolImplementationType.LiquidTF:
      return ONE_TON;
    default:
      return 0n;
  }
}

/** What the pool keeps of a deposit. Only the rest becomes a stake. */
export const getDepositFee = ({ implementation }: Pool): bigint =>
  implementation === PoolImplementationType.Tf ? ONE_TON : 0n;

/** What should stay on the balance after a deposit, so that it can be withdrawn again. */
export function getWithdrawalAlertFee({ implementation }: Pool, forDisplay = false): bigint {
  switch (implementation) {
    case PoolImplementationType.Whales:
      return (ONE_TON * 2n) / 5n;
    case PoolImplementationType.Tf:
      return ONE_TON;
    case PoolImplementationType.LiquidTF:
      return forDisplay ? ONE_TON * 2n : ONE_TON;
    default:
      return 0n;
  }
}

interface Terms {
  value: bigint;
  body: Cell;
}

function getTerms(
  pool: Pool,
  amount: bigint,
  isDeposit: boolean,
  walletAddress: string,
  all: boolean,
): Terms {
  const value = isDeposit ? amount : getWithdrawalFee(pool);
  switch (pool.implementation) {
    case PoolImplementationType.Whales:
      return {
        value,
        body: isDeposit ? createWhalesAddStakeCommand() : createWhalesWithdrawStakeCell(all ? 0n : amount),
      };
    case PoolImplementationType.Tf:
      return { value, body: isDeposit ? createTfAddStakeCommand() : createTfWithdrawStakeCell() };
    case PoolImplementationType.LiquidTF:
      return isDeposit
        ? // The pool keeps this 1 TON, also of a whole balance.
          { value: amount + ONE_TON, body: createLiquidTfAddStakeCommand() }
        : { value, body: createLiquidTfWithdrawStakeCell(amount, walletAddress) };
    default:
      throw new Error('not implemented yet');
  }
}

/**
 * The one message of an operation. The amount is in nanotons, but in the smallest units of the pool's jetton for a
 * withdrawal from a liquid pool, whose `holding` then takes the message.
 */
export function getStakeSignRawMessage(
  pool: Pool,
  amount: bigint,
  transactionType: StakingTransactionType,
  walletAddress: string,
  all: boolean,
  holding?: Pick<JettonBalanceModel, 'walletAddress'>,
): SignRawMessage {
  const isDeposit = transactionType === StakingTransactionType.DEPOSIT;
  const { value, body } = getTerms(pool, amount, isDeposit, walletAddress, all);
  const destination = (!isDeposit && holding?.walletAddress) || pool.address;
  return {
    address: Address.parse(destination).toFriendly(),
    amount: asNanoAmount(value),
    payload: body.toBoc().toString('base64'),
  };
}
