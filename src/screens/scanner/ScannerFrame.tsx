/*
 * Lays out a full-screen QR scanner: the camera at the bottom, a mask over it, then the heading, a
 * torch switch and a close button. The permission's status decides what is drawn: a refusal
 * replaces the page, and the camera is mounted only once allowed. The torch is plain state here,
 * handed down to the camera.
 */
import { DarkTheme, Icon, Steezy, TouchableOpacity, View } from '@verdane/uikit';
import { BlurView } from 'expo-blur';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { systemBars } from '@/platform/system/system-bars';
import { QrCamera } from '@/platform/views/qr-camera';
import type { QrCameraProps } from '@/platform/views/qr-camera/types';
import { isIOS, StatusBarHeight } from '@/utils/appearance/scaling';
import { triggerImpactLight, triggerSelection } from '@/utils/phone/haptics';
import { CameraRefused } from './CameraRefused';
import { ScannerMask, VIEWFINDER_SIDE } from './ScannerMask';
import { useCameraPermission } from './useCameraPermission';

interface ScannerFrameProps extends Pick<QrCameraProps, 'onRead'> {
  /** The heading above the viewfinder. */
  children: ReactNode;
}

/** A page that is all camera, or the way to the settings if the camera was refused. */
export function ScannerFrame({ onRead, children }: ScannerFrameProps) {
  const nav = useNavigation();
  const permission = useCameraPermission();
  const [isTorchOn, setIsTorchOn] = useState(false);
  // Stands before the early return, as hooks must run in the same order on each render. While the
  // permission is still being asked the page is already black, so that state counts as dark too.
  useDarkSystemBars(permission !== 'refused');

  const toggleTorch = () => {
    // Reads the state before the flip: switching off gives the selection tick, switching on the
    // light impact. The icon likewise shows what a press will do, not the present state.
    if (isTorchOn) triggerSelection();
    else triggerImpactLight();
    setIsTorchOn(!isTorchOn);
  };

  if (permission === 'refused') return <CameraRefused />;

  return (
    <View style={styles.page}>
      {permission === 'allowed' && (
        <QrCamera onRead={onRead} torch={isTorchOn} style={StyleSheet.absoluteFill} />
      )}
      <ScannerMask />

      <View style={styles.above}>{children}</View>
      <View style={viewfinderSpace} />
      <View style={styles.below}>
        <TouchableOpacity
          accessibilityRole="switch"
          accessibilityLabel={t('scan_qr_torch')}
          aria-checked={isTorchOn}
          style={[styles.torch, isTorchOn && styles.torchOn]}
          onPress={toggleTorch}
        >
          {!isTorchOn && <Glass />}
          <Icon
            name={isTorchOn ? 'ic-flashlight-off-56' : 'ic-flashlight-on-56'}
            color={isTorchOn ? 'constantBlack' : 'constantWhite'}
          />
        </TouchableOpacity>
      </View>

      <TouchableOpacity
        accessibilityLabel={t('accessibility.close')}
        style={styles.closeArea}
        onPress={nav.goBack}
      >
        <View style={styles.close}>
          <Glass />
          <Icon name="ic-chevron-down-16" color="constantWhite" />
        </View>
      </TouchableOpacity>
    </View>
  );
}

/** The translucent ground of a button over the camera. */
function Glass() {
  // Both layers fill the parent absolutely, so the parent must clip them with overflow hidden to
  // look round. Outside iOS the pale wash stands alone.
  return (
    <>
      {isIOS && <BlurView tint="dark" style={StyleSheet.absoluteFill} />}
      <View style={[StyleSheet.absoluteFill, styles.glass]} />
    </>
  );
}

/**
 * What override returns goes to React as the effect's cleanup, run on unmount and before a new
 * override when isPageBlack changes. Spreading false adds no key, so a refusal leaves the status
 * bar out of the override.
 */
function useDarkSystemBars(isPageBlack: boolean) {
  useEffect(
    () =>
      systemBars.override({
        navigationBar: { color: DarkTheme.backgroundPageAlternate, buttons: 'light' },
        ...(isPageBlack && { statusBar: 'light' }),
      }),
    [isPageBlack],
  );
}

/**
 * An empty block as high as the viewfinder. The parts above and below share the rest equally and
 * have equal margins of 32, which centres it: with a side of 240 on a page 800 high, each part
 * gets 248.
 */
const viewfinderSpace = { height: VIEWFINDER_SIDE };

const styles = Steezy.create(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.constantBlack },
  above: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    marginBottom: 32,
    marginHorizontal: 16,
  },
  below: { flex: 1, alignItems: 'center', marginTop: 32 },
  glass: { backgroundColor: 'rgba(255, 255, 255, 0.16)' },
  torch: { width: 56, height: 56, borderRadius: 28, overflow: 'hidden' },
  torchOn: { backgroundColor: colors.constantWhite },
  closeArea: { position: 'absolute', top: StatusBarHeight, left: 0, padding: 16 },
  close: {
    width: 32,
    height: 32,
    borderRadius: 16,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
}));
