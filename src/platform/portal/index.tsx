/*
 * Shows children under another parent: an origin names a destination, and the host of that name
 * displays them.
 */
import { Portal, PortalHost } from 'react-native-teleport';
import type { PortalDestinationProps, PortalOriginProps } from './types';

export { PortalProvider } from 'react-native-teleport';

export function PortalOrigin({ destination, children }: PortalOriginProps) {
  return <Portal hostName={destination}>{children}</Portal>;
}

/** Covers its parent, and takes no touches of its own. */
export function PortalDestination({ name }: PortalDestinationProps) {
  return <PortalHost name={name} style={cover} />;
}

/**
 * Declared below its use, which works because it is read on render, after the module has run.
 */
const cover = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;
