/*
 * Tells the user that the camera may not be used, and offers the way to the system settings above
 * whatever the caller can do without a camera.
 */
import { Button, Icon, Modal, Screen, Steezy, Text, View } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { t } from '@/i18n/translator';
import { openSystemSettings } from '@/shared/outside-links/outside-links';

interface CameraRefusedProps {
  isCard?: boolean;
  /** What can be done without the camera. */
  footer?: ReactNode;
}

export function CameraRefused({ isCard, footer }: CameraRefusedProps) {
  // With a footer, the settings button steps back to the secondary colour, so that the caller's
  // own button can be the prominent one. Alone, it is the primary button.
  return (
    <Screen>
      {isCard ? <Screen.Header /> : <Modal.Header />}
      <View style={styles.message}>
        <Icon name="ic-camera-84" color="accentBlue" />
        <Text role="heading" type="h2" textAlign="center">
          {t('scan_qr_permission_error')}
        </Text>
      </View>
      <View style={styles.footer}>
        <Button
          title={t('scan_qr_open_settings')}
          color={footer ? 'secondary' : 'primary'}
          onPress={openSystemSettings}
        />
        {footer}
      </View>
    </Screen>
  );
}

/**
 * The bottom margin adds the safe area to the padding.
 */
const styles = Steezy.create(({ safeArea }) => ({
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingHorizontal: 32 },
  footer: { padding: 32, gap: 16, marginBottom: safeArea.bottom },
}));
