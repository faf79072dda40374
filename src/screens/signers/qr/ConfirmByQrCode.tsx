/*
 * Shows a request as a series of QR codes and reads the signed answer with the camera, in three
 * numbered steps on one scrolling sheet. The caller supplies the parts, their timing and the
 * handler for what is read; texts picks the set of translations. The screen does not judge an
 * answer or close itself after one: both are up to onRead, while onClose reports the unmounting.
 */
import { Button, Modal, Steezy, Text, View } from '@verdane/uikit';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/i18n/translator';
import { QrCamera } from '@/platform/views/qr-camera';
import type { QrCameraProps } from '@/platform/views/qr-camera/types';
import { openSystemSettings } from '@/shared/outside-links/outside-links';
import { ScannerMask } from '@/shared/scanner/ScannerMask';
import { useCameraPermission } from '@/shared/scanner/useCameraPermission';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { AnimatedQrCode, type AnimatedQrCodeProps } from './AnimatedQrCode';

/**
 * The label is left out because the screen sets it itself, from the title of step 1.
 */
interface ConfirmByQrCodeProps
  extends Omit<AnimatedQrCodeProps, 'accessibilityLabel'>,
    Pick<QrCameraProps, 'onRead'> {
  /** Whose texts these are. */
  texts: 'signerConfirm' | 'keystoneConfirm';
  /** Called whenever the screen goes, also after an answer. */
  onClose(): void;
}

/** A signature from another screen: ours shows the request, and the camera reads the answer. */
export function ConfirmByQrCode({ texts, onRead, onClose, ...request }: ConfirmByQrCodeProps) {
  // Keeps the latest onClose within reach of an effect that does not run again when the callback
  // changes.
  const close = useEffectEvent(onClose);
  // With the empty list the clean-up runs on unmount alone. If onClose were a dependency, a new
  // callback from the parent would report a closing while the screen is still there.
  useEffect(() => () => close(), []);

  return (
    <Modal>
      <Modal.Header title={t(`${texts}.title`)} titlePosition="left" />
      <Modal.ScrollView>
        <View style={styles.steps}>
          <Step number={1} texts={texts} title={t(`${texts}.scan_qr`)} />
          <AnimatedQrCode {...request} accessibilityLabel={t(`${texts}.scan_qr`)} />
          <Step number={2} texts={texts} title={t(`${texts}.confirm`)} />
          <Step number={3} texts={texts} title={t(`${texts}.scan_signed_qr`)}>
            <AnswerCamera onRead={onRead} />
          </Step>
        </View>
      </Modal.ScrollView>
    </Modal>
  );
}

/**
 * texts is passed down because the caption comes from the same set: with 'signerConfirm' and
 * number 2 the key is 'signerConfirm.step' with the value 2.
 */
interface StepProps extends Pick<ConfirmByQrCodeProps, 'texts'> {
  number: number;
  title: string;
  children?: ReactNode;
}

function Step({ number, texts, title, children }: StepProps) {
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <Text type="body2" color="textSecondary">
          {t(`${texts}.step`, { value: number })}
        </Text>
        <Text type="label1">{title}</Text>
      </View>
      {children}
    </View>
  );
}

/**
 * Permission has a state besides 'refused' and 'allowed'. Until it is settled, the black square
 * and its mask are shown without a camera, so the layout does not jump when the picture starts.
 */
function AnswerCamera({ onRead }: Pick<QrCameraProps, 'onRead'>) {
  const permission = useCameraPermission();
  if (permission === 'refused') {
    return (
      <View style={styles.refused}>
        <Text color="textSecondary">{t('scan_qr_permission_error')}</Text>
        <Button title={t('scan_qr_open_settings')} color="tertiary" onPress={openSystemSettings} />
      </View>
    );
  }
  return (
    <View style={styles.camera}>
      {permission === 'allowed' && <QrCamera onRead={onRead} style={StyleSheet.absoluteFill} />}
      <ScannerMask />
    </View>
  );
}

/**
 * The bottom margin adds the safe area, so that the camera, which comes last, can be scrolled
 * clear of the screen's edge.
 */
const styles = Steezy.create(({ colors, corners, safeArea }) => ({
  steps: { paddingHorizontal: 16, gap: 16, paddingBottom: 16, marginBottom: safeArea.bottom },
  card: { backgroundColor: colors.backgroundContent, borderRadius: corners.medium, overflow: 'hidden' },
  texts: { padding: 16 },
  refused: { paddingHorizontal: 16, paddingBottom: 16, gap: 16 },
  camera: { aspectRatio: 1, backgroundColor: colors.constantBlack },
}));
