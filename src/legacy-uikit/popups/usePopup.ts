import { useFocusEffect } from '@verdane/uikit';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { device } from '@/platform/system/device';
import { deviceHeight, ns } from '@/utils/appearance/scaling';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { type PopupAnchor, usePopupAnimation } from './usePopupAnimation';

/** Rows are 48 high, and overlap by half a point. */
export const POPUP_ROW_HEIGHT = ns(48) - 0.5;
const BOTTOM_MARGIN = 32;
/** So few rows are shown whole: nothing would tell that there are more. */
const SHORT_MENU_ROWS = 5;

interface PanelLimits {
  rowCount: number;
  maxHeight?: number;
  /** What the app has at the bottom of the window. */
  bottomInset?: number;
}

/**
 * A panel ends above the bottom margin and the phone's own buttons. Where a short one, or the first row of a long one,
 * doesn't fit there, it moves up.
 */
export function placePanel(
  wantedTop: number,
  { rowCount, maxHeight = Infinity, bottomInset = 0 }: PanelLimits,
) {
  const measure = (rows: number) => POPUP_ROW_HEIGHT * rows + 0.5;
  const bottom = deviceHeight - Math.max(bottomInset + BOTTOM_MARGIN, device.safeArea.bottom);
  const top = Math.min(wantedTop, bottom - measure(rowCount > SHORT_MENU_ROWS ? 1 : rowCount));
  return { top, height: Math.max(measure(1), Math.min(measure(rowCount), bottom - top, maxHeight)) };
}

interface PopupOptions extends PanelLimits {
  anchor: PopupAnchor;
  width: number;
  /** Added to the trigger's top. */
  topOffset: number;
}

/** The life of a panel that opens at its trigger. */
export function usePopup({ anchor, width, topOffset, ...limits }: PopupOptions) {
  const triggerRef = useRef<View>(null);
  const [place, setPlace] = useState<{ top: number; height: number } | null>(null);
  const [isClosing, setClosing] = useState(false);
  const { top, height } = place ?? { top: 0, height: 0 };
  const { open, close, style } = usePopupAnimation({ anchor, width, height });
  const isVisible = place !== null;

  useEffect(() => {
    if (isVisible) open();
  }, [isVisible, open]);

  const hide = (onHidden?: () => void) => {
    // A second close would interrupt the first, and its choice would be lost.
    if (isClosing) return;
    setClosing(true);
    close(() => {
      setPlace(null);
      setClosing(false);
      onHidden?.();
    });
  };

  // A link may open another screen, and the panel would stay above it.
  const handleBlur = useEffectEvent(() => {
    if (isVisible) hide();
  });
  useFocusEffect(useCallback(() => () => handleBlur(), []));

  return {
    triggerRef,
    isVisible,
    panel: { anchor, top, width, height, isClosing, animatedStyle: style },
    show() {
      triggerRef.current?.measureInWindow((_x, y) => setPlace(placePanel(y + topOffset, limits)));
    },
    hide,
  };
}

export type Popup = ReturnType<typeof usePopup>;
