/*
 * Gathers what the screens of one staking pool show and do: the wallet's stake and its worth in
 * TON, the pending and withdrawable sums, the info rows, and the press handlers. Pool and position
 * come in from the caller, while jettons, metadata, the highest APY and prices are read from
 * wallet state. The amounts pass through `useFiatValue`, and the flags and `stakedTon` are derived
 * from its result. The handlers check the wallet or the stake first and then push `StakingSend`,
 * whose `transactionType` tells it which operation to run.
 */
import { t } from '@/i18n/translator';
import type { TagType } from '@/legacy-uikit/Tag';
import { openRequireWalletModal } from '@/navigation/routes/open';
import { useNavigation } from '@/navigation/useNavigation';
import { Toast } from '@/store/toast';
import { asPlainAmount, BigNumber, toBN } from '@/utils/amounts/amount';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { formatter } from '@/utils/amounts/formatter';
import { fromNano, toNano } from '@/utils/amounts/units';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useJettons, useStakingState } from '@/wallet/hooks/wallet-state';
import type { AccountStakingInfo, PoolInfo } from '@/wallet/indexer/replies/staking';
import { PoolImplementationType } from '@/wallet/indexer/words';
import { openInsufficientFundsModal } from '@/wallet/send/funds';
import { useFiatValue, useGetTokenPrice } from '../tokens/useTokenPrice';

/**
 * Passed as a route parameter to `StakingSend`. `WITHDRAWAL` is used where an amount can still be
 * entered, `WITHDRAWAL_CONFIRM` where that step is left out.
 */
export enum StakingTransactionType {
  DEPOSIT = 'DEPOSIT',
  WITHDRAWAL = 'WITHDRAWAL',
  WITHDRAWAL_CONFIRM = 'WITHDRAWAL_CONFIRM',
}

export interface PoolInfoRow {
  label: string;
  value: string;
  tags?: { title: string; type: TagType }[];
}

/**
 * Inferred from the hook, so a field added to or removed from its result changes this type too.
 */
export type PoolInfoSummary = ReturnType<typeof usePoolInfo>;

const { Ton } = CryptoCurrencies;

/** The TON that no stake takes: with a liquid one goes 1 TON of gas, and unstaking it needs the other 1.2. */
export const getStakeReserve = ({ implementation }: PoolInfo) =>
  asPlainAmount(implementation === PoolImplementationType.LiquidTF ? '2.2' : '0');

/**
 * The tag compares rates and not pool addresses, so pools that tie for the highest APY each get
 * it. While `highestApy` is undefined, no pool does.
 */
function getInfoRows({ apy, min_stake }: PoolInfo, highestApy: number | undefined): PoolInfoRow[] {
  return [
    {
      label: t('staking.details.apy.label'),
      value: t('staking.details.apy.value', { value: apy.toFixed(2) }),
      tags: apy === highestApy ? [{ title: t('staking.details.apy.highest_tag'), type: 'positive' }] : [],
    },
    {
      label: t('staking.details.min_deposit.label'),
      value: t('staking.details.min_deposit.value', {
        value: formatter.format(fromNano(min_stake), { decimals: 0 }),
      }),
    },
  ];
}

/** What the current wallet has in a pool, and the actions that open the stake sheet. */
export function usePoolInfo(pool: PoolInfo, position?: AccountStakingInfo) {
  const { address: poolAddress, implementation, liquid_jetton_master: master } = pool;
  const isLiquid = implementation === PoolImplementationType.LiquidTF;
  const wallet = useWallet();
  const nav = useNavigation();
  const getPrice = useGetTokenPrice();
  const highestApy = useStakingState(({ highestApyPool }) => highestApyPool?.apy);
  // Looked up by jetton master alone; a pool without one has no metadata, and the result below
  // then holds null.
  const metadata = useStakingState(
    ({ stakingJettons }) => (master ? stakingJettons[master] : undefined),
    [master],
  );
  // Undefined for a pool that isn't liquid, and also for a liquid one whose jetton the wallet
  // doesn't list. In both cases the balance falls back to the position's amount in TON.
  const stakingJetton = useJettons(
    ({ jettonBalances }) =>
      isLiquid ? jettonBalances.find(({ jettonAddress }) => jettonAddress === master) : undefined,
    [isLiquid, master],
  );

  // A liquid stake is counted in the pool's jetton.
  const balance = useFiatValue(
    stakingJetton?.jettonAddress ?? Ton,
    stakingJetton?.balance ?? fromNano(position?.amount),
    stakingJetton?.metadata.decimals,
  );
  const pendingDeposit = useFiatValue(Ton, fromNano(position?.pending_deposit));
  const pendingWithdraw = useFiatValue(Ton, fromNano(position?.pending_withdraw));
  const readyWithdraw = useFiatValue(Ton, fromNano(position?.ready_withdraw));
  // Looks at the balance alone; the pending and ready sums are not added to it.
  const hasDeposit = toBN(balance.amount).gt(0);

  const openStakeSheet = (transactionType: StakingTransactionType) =>
    nav.push('StakingSend', { poolAddress, transactionType });

  function handleTopUpPress() {
    if (!wallet) return openRequireWalletModal();
    const { ton } = wallet.balances.state.data;
    const reserve = toBN(getStakeReserve(pool));
    // Only a balance strictly below the reserve is refused, so exactly 2.2 TON passes for a liquid
    // pool. A reserve of 0 lets every balance through to the sheet.
    if (reserve.gt(ton)) {
      // The modal takes nano amounts. With a reserve of 2.2 and a minimum stake of 1 TON it is
      // told 3.2 TON, which is 3200000000.
      const totalAmount = toNano(asPlainAmount(reserve.plus(fromNano(pool.min_stake))));
      openInsufficientFundsModal({
        totalAmount,
        balance: toNano(ton),
        isStakingDeposit: true,
        walletIdentifier: wallet.identifier,
      });
    } else {
      openStakeSheet(StakingTransactionType.DEPOSIT);
    }
  }

  function handleWithdrawalPress() {
    // With nothing staked, the press ends in a toast and no sheet opens.
    if (!hasDeposit) return Toast.show(t('staking.no_funds'));
    // A TF pool only pays out the whole stake, so there is no amount to enter.
    const isWhole = implementation === PoolImplementationType.Tf;
    openStakeSheet(isWhole ? StakingTransactionType.WITHDRAWAL_CONFIRM : StakingTransactionType.WITHDRAWAL);
  }

  // Without a rate, a liquid stake has no known worth.
  const stakedTon = toBN(balance.amount).times(stakingJetton ? balance.ton : 1);

  // `isWithdrawDisabled` is true once the pending withdrawal equals the whole balance, such as 50
  // of 50 TON. It stays false for an empty stake, so a press can still reach the toast.
  // `stakedTon` is cut, not rounded up, to the 9 decimals of a nano.
  return {
    stakingJetton,
    stakingJettonMetadata: metadata
      ? { ...metadata, price: getPrice(metadata.address, stakingJetton?.balance) }
      : null,
    balance,
    stakedTon: asPlainAmount(stakedTon.dp(9, BigNumber.ROUND_DOWN)),
    pendingDeposit,
    pendingWithdraw,
    readyWithdraw,
    hasDeposit,
    hasPendingDeposit: toBN(pendingDeposit.amount).gt(0),
    hasPendingWithdraw: toBN(pendingWithdraw.amount).gt(0),
    hasReadyWithdraw: toBN(readyWithdraw.amount).gt(0),
    isWithdrawDisabled: hasDeposit && toBN(balance.amount).eq(pendingWithdraw.amount),
    infoRows: getInfoRows(pool, highestApy),
    handleTopUpPress,
    handleWithdrawalPress,
    /** Absent for a watch-only wallet, which can't sign. */
    handleConfirmWithdrawalPress: wallet?.isWatchOnly
      ? undefined
      : () => openStakeSheet(StakingTransactionType.WITHDRAWAL_CONFIRM),
  };
}
