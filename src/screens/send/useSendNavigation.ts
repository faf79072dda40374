import { useCallback, useRef, useState } from 'react';
import type { StepViewRef } from '@/legacy-uikit/StepView/StepView';
import { goOn } from '@/navigation/user-place';
import { SendSteps } from './steps';

export function useSendNavigation(initialStep: SendSteps) {
  const stepView = useRef<StepViewRef<SendSteps>>(null);
  const [currentStep, setCurrentStep] = useState(initialStep);
  const handleChangeStep = useCallback((step: SendSteps) => {
    // A link that has waited would fill in this very screen anew.
    goOn();
    setCurrentStep(step);
  }, []);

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
