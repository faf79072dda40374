/*
 * Shows the battery sheet as two steps under one navigation bar: the refill page first, then the
 * list of supported transactions. Moves go through the step view's ref, and the step view reports
 * each change back into local state, from which the bar decides whether to show its back button
 * and title. An empty battery changes the second step: the bar gets a title and the list can't be
 * edited.
 */
import { Modal } from '@verdane/uikit';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/translator';
import { NavBar, NavBarHelper } from '@/legacy-uikit/NavBar/NavBar';
import { StepScrollView } from '@/legacy-uikit/StepView/StepScrollView';
import { StepView, StepViewItem, type StepViewRef } from '@/legacy-uikit/StepView/StepView';
import { BatteryState } from '@/shared/battery/battery-charge';
import { useBatteryState } from '@/shared/battery/useBatteryBalance';
import { useBatteryUIStore } from '@/store/battery-ui';
import { BatterySupportedTransactions } from './BatterySupportedTransactions';
import { RefillBattery } from './RefillBattery';

enum RefillBatterySteps {
  REFILL_BATTERY = 0,
  TRANSACTIONS = 1,
}

/** The battery's home. */
export function RefillBatteryModal() {
  const isEmpty = useBatteryState() === BatteryState.Empty;
  const { bottom } = useSafeAreaInsets();
  // Null until the step view has mounted, hence the optional calls below.
  const steps = useRef<StepViewRef<RefillBatterySteps>>(null);
  const [step, setStep] = useState(RefillBatterySteps.REFILL_BATTERY);
  // The first step has nothing to go back to, so the bar hides both its back button and its title
  // there.
  const isFirst = step === RefillBatterySteps.REFILL_BATTERY;

  // Runs once, when the sheet mounts. Reading the action through getState() doesn't subscribe the
  // sheet to that store, so changes in it cause no render here.
  useEffect(() => {
    useBatteryUIStore.getState().actions.setIsViewedBatteryScreen(true);
  }, []);

  // The inset pads the scrolled content and not the sheet, so rows pass under the bottom edge
  // while the last one can still be scrolled clear of it.
  const content = { paddingBottom: bottom };
  return (
    <Modal>
      <NavBar
        isModal
        isTransparent
        isClosedButton
        isForceBackIcon
        hideBackButton={isFirst}
        hideTitle={isFirst}
        onBackPress={() => steps.current?.goBack()}
      >
        {isEmpty && t('battery.transactions.title')}
      </NavBar>
      <StepView
        ref={steps}
        initialStepId={RefillBatterySteps.REFILL_BATTERY}
        onChangeStep={setStep}
        useBackHandler
      >
        <StepViewItem id={RefillBatterySteps.REFILL_BATTERY}>
          {({ active }) => (
            <StepScrollView active={active} style={styles.step} contentContainerStyle={content}>
              <NavBarHelper isModal />
              <RefillBattery
                navigateToTransactions={() => steps.current?.go(RefillBatterySteps.TRANSACTIONS)}
              />
            </StepScrollView>
          )}
        </StepViewItem>
        <StepViewItem id={RefillBatterySteps.TRANSACTIONS}>
          {({ active }) => (
            <StepScrollView active={active} style={styles.step} contentContainerStyle={content}>
              <NavBarHelper isModal />
              <BatterySupportedTransactions editable={!isEmpty} />
            </StepScrollView>
          )}
        </StepViewItem>
      </StepView>
    </Modal>
  );
}

const styles = StyleSheet.create({ step: { flex: 1 } });
