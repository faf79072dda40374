/*
 * Runs a staking operation as a modal sheet with two steps, entering an amount and confirming. The
 * outer component waits for a wallet and a loaded pool, and shows the loader's notice until both
 * are there. The inner one then holds the entered amount and the current step, and hands them to
 * `useStakeOrder`. Preparing an order moves the sheet on to the confirm step, from which the order
 * is sent.
 */
import { Modal } from '@verdane/uikit';
import { useRef, useState } from 'react';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { StepView, StepViewItem, type StepViewRef } from '@/legacy-uikit/StepView/StepView';
import { useNavigation } from '@/navigation/useNavigation';
import { type AmountValue, zeroAmount } from '@/shared/components/AmountInput/useAmountField';
import { getStakingPoolByAddress } from '@/shared/staking/pools';
import { StakingTransactionType, usePoolInfo } from '@/shared/staking/usePoolInfo';
import type { Routes } from '@/utils/routes';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useStakingState } from '@/wallet/hooks/wallet-state';
import type { PoolInfo } from '@/wallet/indexer/replies/staking';
import type { Wallet } from '@/wallet/Wallet';
import { useLoadedStaking } from '../useLoadedStaking';
import { AmountStep } from './AmountStep';
import { ConfirmStep } from './ConfirmStep';
import { getTitle } from './getTitle';
import { useStakeOrder } from './useStakeOrder';
import { StakingSendSteps, useStepsScroll } from './useStepsScroll';

/** Stakes, unstakes or collects. Another wallet or another request starts afresh: two orders never mix. */
export function StakingSend(params: Routes['StakingSend']) {
  const wallet = useWallet();
  const [pool, notice] = useLoadedStaking(getStakingPoolByAddress, params.poolAddress);
  if (wallet && pool) {
    return (
      <StakeFlow key={wallet.identifier + JSON.stringify(params)} {...params} wallet={wallet} pool={pool} />
    );
  }
  return (
    <Modal>
      <NavBar isModal isClosedButton hideBackButton>
        {getTitle(params.transactionType)}
      </NavBar>
      {notice}
    </Modal>
  );
}

interface StakeFlowProps extends Pick<Routes['StakingSend'], 'transactionType' | 'amount'> {
  wallet: Wallet;
  pool: PoolInfo;
}

/**
 * Reads `preset` and the first step into state at mount only. It relies on the `key` its parent
 * gives it: without that, changed params would leave the old amount and step in place.
 */
function StakeFlow({ wallet, pool, transactionType, amount: preset }: StakeFlowProps) {
  const nav = useNavigation();
  const position = useStakingState(({ stakingInfo }) => stakingInfo[pool.address], [pool.address]);
  const info = usePoolInfo(pool, position);
  // A preset amount never counts as the whole balance, even if it equals it, so `createStakeOrder`
  // takes it as entered and doesn't subtract a fee from it.
  const [amount, setAmount] = useState<AmountValue>(preset ? { value: preset, all: false } : zeroAmount);

  const isCollect = transactionType === StakingTransactionType.WITHDRAWAL_CONFIRM;
  // A collect has no amount to enter, and a preset one is already known, so both open at the
  // confirm step.
  const initialStep = isCollect || preset ? StakingSendSteps.CONFIRM : StakingSendSteps.AMOUNT;
  const steps = useRef<StepViewRef<StakingSendSteps>>(null);
  // Mirrors the step that `StepView` is on, which reports it through `onChangeStep`. To move, call
  // the `steps` ref: setting this state alone would change the bar but not the page.
  const [step, setStep] = useState(initialStep);
  const scroll = useStepsScroll(step);

  const { order, totalFee, isPreparing, isSending, prepare, send } = useStakeOrder(
    wallet,
    { pool, transactionType, amount, holding: info.stakingJetton, rate: info.balance.ton },
    {
      isComplete: initialStep === StakingSendSteps.CONFIRM,
      onPrepared: () => steps.current?.go(StakingSendSteps.CONFIRM),
      // A refused collect has no amount step to fall back to, so the sheet closes. For a stake or
      // an unstake nothing happens here, and the user stays on the current step.
      onRefused: () => isCollect && nav.goBack(),
    },
  );

  // Going back is blocked while an order is prepared or sent, so that the amount can't change
  // beneath it. The confirm step gets `order.amount` and not the entered one, since they can
  // differ: 120 TON for a TF pool become a stake of 119.
  return (
    <Modal>
      <NavBar
        isModal
        isClosedButton
        isForceBackIcon
        hideBackButton={isCollect || step === StakingSendSteps.AMOUNT}
        hideTitle={step === StakingSendSteps.CONFIRM}
        scrollTop={scroll.top}
        onBackPress={() => steps.current?.goBack()}
      >
        {getTitle(transactionType)}
      </NavBar>
      <StepView
        ref={steps}
        initialStepId={initialStep}
        onChangeStep={setStep}
        backDisabled={isCollect || isPreparing || isSending}
        useBackHandler
      >
        <StepViewItem id={StakingSendSteps.AMOUNT}>
          {({ active }) => (
            <AmountStep
              active={active}
              pool={pool}
              info={info}
              isWithdrawal={transactionType === StakingTransactionType.WITHDRAWAL}
              amount={amount}
              setAmount={setAmount}
              isPreparing={isPreparing}
              onContinue={prepare}
              onScroll={scroll.onAmountScroll}
            />
          )}
        </StepViewItem>
        <StepViewItem id={StakingSendSteps.CONFIRM}>
          {({ active }) => (
            <ConfirmStep
              active={active}
              pool={pool}
              transactionType={transactionType}
              amount={order?.amount}
              totalFee={totalFee}
              isPreparing={isPreparing}
              onConfirm={send}
              onScroll={scroll.onConfirmScroll}
            />
          )}
        </StepViewItem>
      </StepView>
    </Modal>
  );
}
