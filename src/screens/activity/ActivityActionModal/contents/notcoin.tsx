/*
 * Provides the Notcoin variant of a jetton transfer, with a fixed sender text and an OK button
 * that goes back, and the confetti drawn over the sheet. `ActivityActionModal` mounts the two
 * separately.
 */
import { Button, deviceHeight, Lottie, Steezy, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import type { ActionType } from '@/wallet/activity/types';
import { ActionModalContent, type ContentProps } from '../ActionModalContent';
import { DetailLine, DetailList } from '../detail-lines';
import { getJettonHeader } from './headers';

/** Greets the first Notcoin that arrives. */
export function NotcoinTransferActionContent({ action }: ContentProps<ActionType.JettonTransfer>) {
  const nav = useNavigation();
  return (
    <ActionModalContent
      action={action}
      {...getJettonHeader(action)}
      footerContent={<Button indent indentTop title="OK" onPress={() => nav.goBack()} />}
    >
      <DetailList>
        <DetailLine title={t('transactionDetails.sender')} text="notcoin" />
      </DetailList>
    </ActionModalContent>
  );
}

const CONFETTI_ASPECT_RATIO = 0.5625;
/**
 * The width follows from the height, so a screen 800 high gives 800 * 0.5625 = 450. It is worked
 * out once, when the module loads.
 */
const confettiSize = { width: deviceHeight * CONFETTI_ASPECT_RATIO, height: deviceHeight };

/**
 * `pointerEvents="none"` lets touches through to the sheet, so the OK button works while the
 * confetti plays.
 */
export const NotcoinConfetti = () => (
  <View style={styles.overlay} pointerEvents="none">
    <Lottie name="confetti" loop={false} style={confettiSize} />
  </View>
);

const styles = Steezy.create({
  overlay: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 10,
    alignItems: 'center',
    overflow: 'hidden',
  },
});
