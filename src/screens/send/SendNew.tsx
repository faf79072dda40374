import { Modal } from '@verdane/uikit';
import { StepView, StepViewItem } from '@/legacy-uikit/StepView/StepView';
import { AddressStep } from '@/shared/recipient/AddressStep';
import { useCurrencyToSend } from '@/shared/tokens/useCurrencyToSend';
import { useTokenPrice } from '@/shared/tokens/useTokenPrice';
import { Events, trackEvent } from '@/store/analytics';
import { useWallet } from '@/wallet/hooks/WalletContext';
import type { Wallet } from '@/wallet/Wallet';
import { AmountStep } from './AmountStep/AmountStep';
import { ConfirmStep } from './ConfirmStep/ConfirmStep';
import type { SendRouteParams } from './feature';
import { unknownFee } from './fee-quote';
import { SendNavBar } from './SendNavBar';
import { getInitialStep, SendSteps } from './steps';
import { useSendCore } from './useSendCore';
import { useSendInputHandlers } from './useSendInputHandlers';
import { useSendNavigation } from './useSendNavigation';

/** Another wallet, or another link while the screen is open, starts afresh: two transfers never mix. */
export function SendNew(params: SendRouteParams) {
  const wallet = useWallet();
  if (!wallet) return null;
  return <SendFlow key={wallet.identifier + JSON.stringify(params)} wallet={wallet} params={params} />;
}

function SendFlow({ wallet, params }: { wallet: Wallet; params: SendRouteParams }) {
  const initialStep = getInitialStep(params);
  const steps = useSendNavigation(initialStep);
  const inputs = useSendInputHandlers(wallet, params, steps.currentStep);
  const token = useCurrencyToSend(inputs.currency, inputs.tokenType, inputs.currencyAdditionalParams);
  const price = useTokenPrice(inputs.currency);
  const { quote, isPreparing, isSending, estimateFee, sendBoc } = useSendCore(wallet, inputs, {
    initialQuote: { ...params, fee: params.fee ?? unknownFee.fee },
    onEstimated: () => steps.goTo(SendSteps.CONFIRM),
  });
  const canGoBack = steps.hasWayBack && !isPreparing && !isSending;

  const send = async () => {
    await sendBoc();
    trackEvent(Events.SendSuccess, { from: params.from });
  };

  return (
    <Modal>
      <SendNavBar
        step={steps.currentStep}
        draft={inputs}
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
              onContinue={estimateFee}
            />
          )}
        </StepViewItem>
        <StepViewItem id={SendSteps.CONFIRM}>
          {({ active }) => (
            <ConfirmStep
              active={active}
              draft={inputs}
              token={token}
              quote={quote}
              isPreparing={isPreparing}
              isSending={isSending}
              redirectToActivity={params.redirectToActivity}
              onConfirm={send}
            />
          )}
        </StepViewItem>
      </StepView>
    </Modal>
  );
}
