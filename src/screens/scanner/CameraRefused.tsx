/*
 * Says that the camera was refused and leads to the system settings. It stands in for the whole
 * scanner page, so it brings its own modal and header.
 */
import { Button, Icon, Modal, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { openSystemSettings } from '@/shared/outside-links/outside-links';

export function CameraRefused() {
  return (
    <Modal>
      <Modal.Header />
      <View style={styles.message}>
        <Icon name="ic-camera-84" color="accentBlue" />
        <Text role="heading" type="h2" textAlign="center">
          {t('scan_qr_permission_error')}
        </Text>
      </View>
      <View style={styles.footer}>
        <Button title={t('scan_qr_open_settings')} onPress={openSystemSettings} />
      </View>
    </Modal>
  );
}

/**
 * The bottom inset is added as a margin, outside the padding of 32, to keep the button clear of
 * the system's home indicator.
 */
const styles = Steezy.create(({ safeArea }) => ({
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingHorizontal: 32 },
  footer: { padding: 32, marginBottom: safeArea.bottom },
}));
