import { useRef, useState } from 'react';
import type { StepViewRef } from '@/legacy-uikit/StepView/StepView';
import { SendSteps } from './steps';

export function useSendNavigation(initialStep: SendSteps) {
  const stepView = useRef<StepViewRef<SendSteps>>(null);
  const [currentStep, handleChangeStep] = useState(initialStep);

  return {
    stepView,
    currentStep,
    handleChangeStep,
    /** A request that opened on the confirm step is confirmed as it is, or closed. */
    hasWayBack: currentStep !== SendSteps.ADDRESS && initialStep !== SendSteps.CONFIRM,
    goTo: (step: SendSteps) => stepView.current?.go(step),
    goBack: () => stepView.current?.goBack(),
  };
}
