/*
 * Provides the views that a pop-up is built from, all driven by one `Popup` from `usePopup`. The
 * trigger's view carries the ref that is measured on opening, the window is a modal that shows
 * while the pop-up has a place, and the panel draws the box at that place and closes it on a tap
 * outside.
 */
import type { StyleProp } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { Modal, Pressable, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { t } from '@/i18n/translator';
import { ns } from '@/utils/appearance/scaling';
import { AnimatedView } from '../primitives';
import { useTheme } from '../theme/ThemeProvider';
import { RADIUS } from '../theme/themes';
import type { Popup } from './usePopup';

const alignments = { 'top-left': 'flex-start', 'top-center': 'center', 'top-right': 'flex-end' } as const;

interface PopupProps {
  popup: Popup;
  children: ReactNode;
}

/** Wraps the element at which the panel opens. */
export function PopupTrigger({ popup, children }: PopupProps) {
  // `collapsable={false}` keeps Android from flattening this view away, which would leave nothing
  // to measure.
  return (
    <View ref={popup.triggerRef} collapsable={false} style={styles.trigger}>
      {children}
    </View>
  );
}

export function PopupWindow({
  popup,
  onRequestClose,
  children,
}: PopupProps & { onRequestClose?: () => void }) {
  // A modal has its own native view tree on Android, so gestures inside it need a root of their
  // own.
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={popup.isVisible}
      onRequestClose={onRequestClose}
    >
      <GestureHandlerRootView>{children}</GestureHandlerRootView>
    </Modal>
  );
}

/** Fills the window: the panel, and around it the area that closes it. */
export function PopupPanel({ popup, shiftStyle, children }: PopupProps & { shiftStyle?: StyleProp }) {
  const { anchor, top, width, height, isClosing, animatedStyle } = popup.panel;
  const { colors } = useTheme();
  const box = {
    marginTop: top,
    width,
    alignSelf: alignments[anchor],
    backgroundColor: colors.backgroundTertiary,
  };

  // Later children lie on top: the closing area, the panel, then the shield while closing.
  // `box-none` lets taps beside the panel through to the closing area. The menu has its full
  // height from the start, so only the clip grows and the rows aren't laid out anew at each frame.
  return (
    <View style={styles.window}>
      <Pressable
        role="button"
        aria-label={t('accessibility.close')}
        style={StyleSheet.absoluteFill}
        onPress={() => popup.hide()}
      />
      <AnimatedView pointerEvents="box-none" style={shiftStyle}>
        <AnimatedView style={[styles.panel, box, animatedStyle]}>
          <View style={styles.clip}>
            <View role="menu" style={{ height }}>
              {children}
            </View>
          </View>
        </AnimatedView>
      </AnimatedView>
      {/* A double tap must not act twice. */}
      {isClosing && <View style={StyleSheet.absoluteFill} />}
    </View>
  );
}

/**
 * Shared by the panel and its clip, so that their corners match. They are two views because
 * `overflow: 'hidden'` on the panel itself could cut off its shadow.
 */
const borderRadius = ns(RADIUS.normal);

const styles = StyleSheet.create({
  trigger: { zIndex: 3 },
  window: { ...StyleSheet.absoluteFill, pointerEvents: 'auto' },
  panel: {
    marginHorizontal: ns(16),
    borderRadius,
    boxShadow: `0 ${ns(8)}px ${ns(32)}px rgba(0, 0, 0, 0.16)`,
  },
  clip: { flex: 1, borderRadius, overflow: 'hidden' },
});
