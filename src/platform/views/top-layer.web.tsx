import type { TopLayerProps } from './top-layer';

/** A page has no modals of the system's own: what comes later lies above. */
export function TopLayer({ children }: TopLayerProps) {
  return children;
}
