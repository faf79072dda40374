import type { ReactNode } from 'react';

export interface TopLayerProps {
  children?: ReactNode;
  /** Keeps a screen reader within the layer. */
  isModal?: boolean;
}
