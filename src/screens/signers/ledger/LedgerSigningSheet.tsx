/*
 * Draws the sheet in which a request is signed on a Ledger. It keeps the title of the confirmation
 * row for itself and passes all other props to useLedgerSigning, which gives back the current step
 * and the handler for the modal's animation.
 */
import { Button, Modal, Steezy, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { LedgerConnectionSteps } from './LedgerConnectionSteps';
import { type LedgerRequest, useLedgerSigning } from './useLedgerSigning';

/**
 * Result is what the request's sign function yields: a Cell for a transfer, a base64 string for an
 * address proof.
 */
interface LedgerSigningSheetProps<Result> extends LedgerRequest<Result> {
  confirmStepTitle?: string;
}

export function LedgerSigningSheet<Result>(props: LedgerSigningSheetProps<Result>) {
  const { confirmStepTitle, ...request } = props;
  const nav = useNavigation();
  // The step also drives the cancel button, which is disabled at 'all-completed'.
  const { currentStep, handleAnimate } = useLedgerSigning(request);

  return (
    <Modal onAnimate={handleAnimate}>
      <Modal.Header title={t('ledger.confirm_title')} />
      <Modal.Content>
        <View style={styles.steps}>
          <LedgerConnectionSteps
            currentStep={currentStep}
            showConfirmTxStep
            confirmStepTitle={confirmStepTitle}
          />
        </View>
      </Modal.Content>
      <Modal.Footer>
        <View style={styles.button}>
          <Button
            title={t('cancel')}
            color="secondary"
            disabled={currentStep === 'all-completed'}
            onPress={nav.goBack}
          />
        </View>
      </Modal.Footer>
    </Modal>
  );
}

const styles = Steezy.create({
  steps: { paddingHorizontal: 16 },
  button: { padding: 16 },
});
