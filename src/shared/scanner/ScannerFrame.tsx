/*
 * Lays out a full-screen scanner: the camera's picture at the bottom, the shading mask over it,
 * and the heading, torch switch, footer and top buttons above that. The camera permission decides
 * what is rendered: a refusal replaces the page, while an unanswered request shows the same page
 * without a picture. The system bars are recoloured while the screen has the focus, and a theme of
 * its own keeps the controls legible over the picture. Codes go straight from the camera to the
 * caller's `onRead`.
 */
import { useIsFocused } from '@react-navigation/native';
import {
  DarkTheme,
  Icon,
  Steezy,
  Text,
  type Theme,
  ThemeProvider,
  TouchableOpacity,
  useFocusEffect,
  View,
} from '@verdane/uikit';
import { BlurView } from 'expo-blur';
import { type ReactNode, useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { systemBars } from '@/platform/system/system-bars';
import { QrCamera } from '@/platform/views/qr-camera';
import type { QrCameraProps } from '@/platform/views/qr-camera/types';
import { openOutsideLink } from '@/shared/outside-links/outside-links';
import { isIOS, StatusBarHeight } from '@/utils/appearance/scaling';
import { triggerImpactLight, triggerSelection } from '@/utils/phone/haptics';
import { CameraRefused } from './CameraRefused';
import { ScannerMask, VIEWFINDER_SIDE } from './ScannerMask';
import { useCameraPermission } from './useCameraPermission';

export interface ScannerFrameProps extends Pick<QrCameraProps, 'onRead'> {
  /** The heading above the viewfinder. */
  children: ReactNode;
  /** What to read about the device whose codes are scanned. */
  about?: { title: string; url: string };
  /** Buttons at the bottom. They are there without the camera too. */
  footer?: ReactNode;
  /** For a screen that lies in a stack instead of above the app. */
  isCard?: boolean;
}

/** A page that is all camera, or the way to the settings if the camera was refused. */
export function ScannerFrame({ onRead, children, about, footer, isCard = false }: ScannerFrameProps) {
  // While this is still 'asking', the black page with its mask is shown already, so the refusal
  // doesn't flash up before the user has answered.
  const permission = useCameraPermission();
  // In a stack, another screen may come to lie above this one: the camera is off then.
  const isFocused = useIsFocused();
  // Kept here and not in the camera, which is unmounted when the focus is lost. The camera gets
  // the same torch setting when it is mounted again.
  const [isTorchOn, setIsTorchOn] = useState(false);
  // The refusal page isn't black, so the status bar is left alone there.
  useDarkSystemBars(permission !== 'refused');

  const toggleTorch = () => {
    // `isTorchOn` still has its old value here: switching off gives the selection tick, switching
    // on the light impact.
    if (isTorchOn) triggerSelection();
    else triggerImpactLight();
    setIsTorchOn(!isTorchOn);
  };

  // This return has to stay below the hooks, which must run in the same order on every render.
  if (permission === 'refused') return <CameraRefused isCard={isCard} footer={footer} />;

  // Later children lie over earlier ones. The heading and the torch take equal shares of the
  // height left around a gap as high as the viewfinder, which centres that gap exactly where the
  // mask leaves its hole.
  return (
    <ThemeProvider theme={overCameraTheme}>
      <View style={styles.page}>
        {permission === 'allowed' && isFocused && (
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
        <View style={styles.footer}>{footer}</View>
        <TopButtons about={about} isCard={isCard} />
      </View>
    </ThemeProvider>
  );
}

/**
 * The padding belongs to the touchable area: a button 32 high with 16 on either side can be hit
 * over a height of 64.
 */
function TopButtons({ about, isCard }: Pick<ScannerFrameProps, 'about' | 'isCard'>) {
  const nav = useNavigation();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.topButtons, { top: isCard ? top : StatusBarHeight }]}>
      <TouchableOpacity
        accessibilityLabel={t(isCard ? 'accessibility.back' : 'accessibility.close')}
        style={styles.topArea}
        onPress={nav.goBack}
      >
        <View style={[styles.topButton, styles.close]}>
          <Glass />
          <Icon name={isCard ? 'ic-chevron-left-16' : 'ic-chevron-down-16'} color="constantWhite" />
        </View>
      </TouchableOpacity>
      {about && (
        <TouchableOpacity
          accessibilityRole="link"
          style={styles.topArea}
          onPress={() => openOutsideLink(about.url)}
        >
          <View style={[styles.topButton, styles.about]}>
            <Glass />
            <Text type="label2">{about.title}</Text>
          </View>
        </TouchableOpacity>
      )}
    </View>
  );
}

/** The translucent ground of a button over the camera. */
function Glass() {
  // On iOS the tint lies over a blur, elsewhere it stands alone. Both fill the parent, which has
  // to clip its overflow for the round corners to show.
  return (
    <>
      {isIOS && <BlurView tint="dark" style={StyleSheet.absoluteFill} />}
      <View style={[StyleSheet.absoluteFill, styles.glass]} />
    </>
  );
}

/**
 * What `override` returns becomes the focus effect's cleanup. The callback is memoised because a
 * new one on each render would run the effect again each time. When `isPageBlack` is false, the
 * spread adds nothing and the status bar isn't mentioned.
 */
function useDarkSystemBars(isPageBlack: boolean) {
  useFocusEffect(
    useCallback(
      () =>
        systemBars.override({
          navigationBar: { color: DarkTheme.backgroundPageAlternate, buttons: 'light' },
          ...(isPageBlack && { statusBar: 'light' }),
        }),
      [isPageBlack],
    ),
  );
}

/** For what lies over the camera's picture, whatever the app's theme. */
const overCameraTheme: Theme = {
  ...DarkTheme,
  textPrimary: '#FFFFFF',
  textSecondary: 'rgba(255, 255, 255, 0.64)',
  buttonPrimaryBackground: '#FFFFFF',
  buttonPrimaryBackgroundHighlighted: 'rgba(255, 255, 255, 0.88)',
  buttonPrimaryForeground: '#000000',
};

/**
 * Must stay equal to the height of the mask's hole, or the heading and the torch drift away from
 * its edges.
 */
const viewfinderSpace = { height: VIEWFINDER_SIDE };

/**
 * The page is black by itself, so nothing lighter shows before the camera has a picture. Half of
 * 56 as the radius makes the torch button a circle.
 */
const styles = Steezy.create(({ colors, safeArea }) => ({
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
  footer: { position: 'absolute', left: 0, right: 0, bottom: safeArea.bottom, padding: 16 },
  topButtons: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  topArea: { padding: 16 },
  topButton: {
    height: 32,
    borderRadius: 16,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  close: { width: 32 },
  about: { paddingHorizontal: 12 },
}));
