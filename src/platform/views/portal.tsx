import type { ReactNode } from 'react';
import { Portal, PortalHost } from 'react-native-teleport';

export interface PortalOriginProps {
  /** The name of the destination that shows the children; without one they stay in place. */
  destination?: string;
  /** They keep their state and their contexts wherever they are shown. */
  children?: ReactNode;
}

export interface PortalDestinationProps {
  name: string;
}

export { PortalProvider } from 'react-native-teleport';

export function PortalOrigin({ destination, children }: PortalOriginProps) {
  return <Portal hostName={destination}>{children}</Portal>;
}

/** Covers its parent, and takes no touches of its own. */
export function PortalDestination({ name }: PortalDestinationProps) {
  return <PortalHost name={name} style={cover} />;
}

const cover = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;
