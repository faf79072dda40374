import type { ReactNode } from 'react';

export interface PortalOriginProps {
  /** The name of the destination that shows the children; without one they stay in place. */
  destination?: string;
  /** They keep their state and their contexts wherever they are shown. */
  children?: ReactNode;
}

export interface PortalDestinationProps {
  name: string;
}
