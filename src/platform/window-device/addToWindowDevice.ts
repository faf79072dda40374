import type { WindowDevice } from './types';

/** Adds a facility's members to `window.device`; accessors stay accessors. */
export function addToWindowDevice(members: Partial<WindowDevice>): void {
  window.device ??= {} as WindowDevice;
  Object.defineProperties(window.device, Object.getOwnPropertyDescriptors(members));
}
