import type { TopLayerProps } from './types';

/** A page has no modals of the system's own: what comes later lies above. */
export function TopLayer({ children }: TopLayerProps) {
  return children;
}
