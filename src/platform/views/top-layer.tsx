import type { ReactNode } from 'react';
import { Platform } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

export interface TopLayerProps {
  children?: ReactNode;
  /** Keeps a screen reader within the layer. */
  isModal?: boolean;
}

/** Draws above every screen, and on iOS also above the system's own modals. */
export function TopLayer({ isModal = false, children }: TopLayerProps) {
  if (Platform.OS !== 'ios') return children;
  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isModal}>{children}</FullWindowOverlay>
  );
}
