import type { SystemBars, SystemBarsLook } from './types';

/** Keeps what screens ask for and applies the outcome whenever it may have changed. */
export function createSystemBars(apply: (look: Partial<SystemBarsLook>) => void): SystemBars {
  let base: Partial<SystemBarsLook> = {};
  let overrides: Partial<SystemBarsLook>[] = [];
  const update = () => apply(Object.assign({}, base, ...overrides));
  return {
    set(look) {
      base = { ...base, ...look };
      update();
    },
    override(look) {
      const entry = { ...look };
      overrides = [...overrides, entry];
      update();
      return () => {
        overrides = overrides.filter((other) => other !== entry);
        update();
      };
    },
  };
}
