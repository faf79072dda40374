/*
 * Shows how far a Ledger connection has come, as a picture above a list of steps. findStep turns
 * the state of the connection into one step name, and each row compares its own place in the
 * ordered list with that of the current step to pick its icon and colour. Without the confirmation
 * row, the card offers a link to install the TON app instead.
 */
import { Icon, Loader, Steezy, Text, TouchableOpacity, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { links } from '@/platform/system/links';
import { isIOS } from '@/utils/appearance/scaling';
import type { LedgerConnection } from './connectLedger';
import { LegderView } from './LegderView';

/**
 * The order matters: Step subtracts positions in this list. 'all-completed' has no row of its own;
 * being last, it puts the other three behind it, so their rows show as done.
 */
const steps = ['connect', 'open-ton', 'confirm-tx', 'all-completed'] as const;
export type LedgerConnectionStep = (typeof steps)[number];

/**
 * whenReady is the step to report once the TON app is open. Pairing passes 'all-completed', as it
 * has nothing to confirm.
 */
export function findStep(
  { transport, tonTransport }: LedgerConnection,
  whenReady: LedgerConnectionStep,
): LedgerConnectionStep {
  if (!transport) return 'connect';
  return tonTransport ? whenReady : 'open-ton';
}

const INSTALL_LINK = 'ledgerlive://myledger?installApp=TON';
const STORE_PAGE = isIOS
  ? 'https://apps.apple.com/app/id1361671700'
  : 'https://play.google.com/store/apps/details?id=com.ledger.live';

/**
 * The store page is tried only when opening the install link rejects. If that fails too, the press
 * does nothing.
 */
const installTonApp = () =>
  links
    .open(INSTALL_LINK)
    .catch(() => links.open(STORE_PAGE))
    .catch(() => {});

const HIT_SLOP = { top: 12, bottom: 12, left: 12, right: 12 };

interface LedgerConnectionStepsProps {
  currentStep: LedgerConnectionStep;
  /**
   * Adds the confirmation row and takes away the install link.
   */
  showConfirmTxStep?: boolean;
  confirmStepTitle?: string;
}

/** How far the user has come with the device, and what to do next. */
export function LedgerConnectionSteps(props: LedgerConnectionStepsProps) {
  const { currentStep, showConfirmTxStep = false, confirmStepTitle = t('ledger.confirm_tx') } = props;
  return (
    <View style={styles.card}>
      <LegderView currentStep={currentStep} showConfirmTxStep={showConfirmTxStep} />
      <View style={styles.steps}>
        <Step name="connect" currentStep={currentStep} title={t('ledger.connect')} />
        <View>
          <Step name="open-ton" currentStep={currentStep} title={t('ledger.open_ton_app')} />
          {!showConfirmTxStep && (
            <TouchableOpacity
              accessibilityRole="link"
              hitSlop={HIT_SLOP}
              style={styles.link.static}
              onPress={installTonApp}
            >
              <Text type="body2" color="accentBlue">
                {t('ledger.install_ton_app')}
              </Text>
            </TouchableOpacity>
          )}
        </View>
        {showConfirmTxStep && <Step name="confirm-tx" currentStep={currentStep} title={confirmStepTitle} />}
      </View>
    </View>
  );
}

interface StepProps {
  name: LedgerConnectionStep;
  currentStep: LedgerConnectionStep;
  title: string;
}

function Step({ name, currentStep, title }: StepProps) {
  // With 'open-ton' as the current step, 'connect' gets 0 - 1 = -1 and is done, 'open-ton' gets 0
  // and shows the loader, and 'confirm-tx' gets 2 - 1 = 1 and is still to come.
  const distance = steps.indexOf(name) - steps.indexOf(currentStep);
  return (
    <View style={styles.step}>
      <View style={styles.icon}>
        <StepIcon distance={distance} />
      </View>
      <Text type="body2" color={distance < 0 ? 'accentGreen' : 'textPrimary'} style={styles.text.static}>
        {title}
      </Text>
    </View>
  );
}

function StepIcon({ distance }: { distance: number }) {
  if (distance === 0) return <Loader size="small" color="iconTertiary" />;
  return distance > 0 ? (
    <Icon name="ic-dot-16" color="iconTertiary" />
  ) : (
    <Icon name="ic-done-16" color="accentGreen" />
  );
}

const styles = Steezy.create(({ colors, corners }) => ({
  card: { backgroundColor: colors.backgroundContent, borderRadius: corners.medium, overflow: 'hidden' },
  steps: { paddingHorizontal: 16, paddingBottom: 16, gap: 8 },
  step: { flexDirection: 'row' },
  icon: { width: 16, height: 20, marginRight: 8, alignItems: 'center', justifyContent: 'center' },
  text: { flex: 1 },
  link: { alignSelf: 'flex-start', marginLeft: 24, marginTop: 4 },
}));
