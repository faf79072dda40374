/*
 * Runs the send screen as three steps, address, amount and confirmation, for whichever way of
 * estimating and sending the caller passes in. The inputs gathered by the steps are joined with
 * the token's balance into one draft, which the core estimates and sends. A finished estimate
 * moves the flow to the confirmation, and a failed sending may move it back to the amount. All of
 * this state belongs to one wallet and one set of params.
 */
import { Modal } from '@verdane/uikit';
import { StepView, StepViewItem } from '@/legacy-uikit/StepView/StepView';
import { AddressStep } from '@/shared/recipient/AddressStep';
import { useTokenPrice } from '@/shared/tokens/useTokenPrice';
import { Events, trackEvent } from '@/store/analytics';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { getRateKey } from '@/wallet/model/TokenType';
import type { Wallet } from '@/wallet/Wallet';
import { AmountStep } from './AmountStep/AmountStep';
import { ConfirmStep } from './ConfirmStep/ConfirmStep';
import type { SendRouteParams } from './feature';
import { unknownFee } from './fee-quote';
import { SendNavBar } from './SendNavBar';
import { getInitialStep, SendSteps } from './steps';
import { useCurrencyToSend } from './useCurrencyToSend';
import { type SendRoad, useSendCore } from './useSendCore';
import { useSendInputHandlers } from './useSendInputHandlers';
import { useSendNavigation } from './useSendNavigation';

/** Nobody tells the balance. */
const tronUsdt = { decimals: 6, currencyTitle: 'USDT' };

interface SendFlowProps {
  params: SendRouteParams;
  /**
   * The pair of functions that estimates the fee and sends the transfer; the flow itself does not
   * know which kind it runs.
   */
  road: SendRoad;
  /** A Tron address gets USDT on Tron. */
  withTron?: boolean;
}

/** Another wallet, or another link while the screen is open, starts afresh: two transfers never mix. */
export function SendFlow(props: SendFlowProps) {
  const wallet = useWallet();
  if (!wallet) return null;
  // The key does this: when it changes, React drops the old Steps with its inputs, quote and
  // position and mounts a new one. Params are compared as text, so a new object with the same
  // content in the same order keeps the state.
  return <Steps {...props} key={wallet.identifier + JSON.stringify(props.params)} wallet={wallet} />;
}

function Steps({ wallet, params, road, withTron }: SendFlowProps & { wallet: Wallet }) {
  const initialStep = getInitialStep(params);
  const steps = useSendNavigation(initialStep);
  const inputs = useSendInputHandlers(wallet, params, steps.currentStep);
  const isOnTron = inputs.recipient?.blockchain === 'tron';
  const held = useCurrencyToSend(inputs.currency, inputs.tokenType, inputs.currencyAdditionalParams);
  // Replaces only the decimals and the title; the other fields, balance included, still come from
  // held.
  const token = isOnTron ? { ...held, ...tronUsdt } : held;
  const price = useTokenPrice(getRateKey(inputs));
  const draft = { ...inputs, balance: token.balance };
  // The quote starts from the params of the link, and a link without a fee starts with the unknown
  // one. The ?? keeps a fee of "0" as it was given.
  const { quote, isPreparing, isSending, estimateFee, sendBoc } = useSendCore(wallet, draft, {
    road,
    initialQuote: { ...params, fee: params.fee ?? unknownFee.fee },
    // For a Tron recipient the flow is already on this step by then, because estimate goes there
    // first.
    onEstimated: () => steps.goTo(SendSteps.CONFIRM),
  });
  // Going back is locked while an estimate or a sending runs, so neither a swipe nor the back
  // button can change the draft underneath it.
  const canGoBack = steps.hasWayBack && !isPreparing && !isSending;

  const estimate = () => {
    // The relay takes its time, and there is nothing to correct on the amount step if it fails.
    if (isOnTron) steps.goTo(SendSteps.CONFIRM);
    return estimateFee();
  };

  // Handed to the confirm step, which awaits it. With a shortfall in the quote the user lands on
  // the amount step, where the amount can be lowered. The error is thrown on in either case, so
  // the caller learns of the failure and the success event is not tracked.
  const send = async () => {
    try {
      await sendBoc();
    } catch (error) {
      if (quote.shortfall) steps.goTo(SendSteps.AMOUNT);
      throw error;
    }
    trackEvent(Events.SendSuccess, { from: params.from });
  };

  // The steps share one set of inputs, so what is entered in one is there in the next. The address
  // step can switch the blockchain only if withTron is set and the wallet has a mnemonic and is
  // not on testnet; otherwise it gets undefined. Whether the recipient is inactive is known from
  // the quote, so that warning depends on the estimate.
  return (
    <Modal>
      <SendNavBar
        step={steps.currentStep}
        draft={draft}
        hasWayBack={steps.hasWayBack}
        onBackPress={steps.goBack}
      />
      <StepView
        ref={steps.stepView}
        initialStepId={initialStep}
        onChangeStep={steps.handleChangeStep}
        backDisabled={!canGoBack}
        swipeBackEnabled={canGoBack}
        useBackHandler
      >
        <StepViewItem id={SendSteps.ADDRESS}>
          {({ active }) => (
            <AddressStep
              {...inputs}
              active={active}
              asset={{ ...inputs, decimals: token.decimals }}
              changeBlockchain={
                withTron && wallet.isMnemonic && !wallet.isTestnet ? inputs.changeBlockchain : undefined
              }
              isLocked={isSending}
              onAddressMoved={() => steps.goTo(SendSteps.ADDRESS)}
              onContinue={() => steps.goTo(SendSteps.AMOUNT)}
            />
          )}
        </StepViewItem>
        <StepViewItem id={SendSteps.AMOUNT}>
          {({ active }) => (
            <AmountStep
              {...inputs}
              {...token}
              active={active}
              fiatRate={price.fiat}
              isPreparing={isPreparing}
              onContinue={estimate}
            />
          )}
        </StepViewItem>
        <StepViewItem id={SendSteps.CONFIRM}>
          {({ active }) => (
            <ConfirmStep
              active={active}
              draft={draft}
              token={token}
              quote={quote}
              isPreparing={isPreparing}
              isSending={isSending}
              isInactive={quote.isInactive}
              redirectToActivity={params.redirectToActivity}
              onConfirm={send}
            />
          )}
        </StepViewItem>
      </StepView>
    </Modal>
  );
}
