import { interactions } from '@/platform/system/interactions';

/** Keeps one interaction going, however often it is begun. */
export function createInteractionHold() {
  let release: (() => void) | undefined;
  return {
    begin() {
      release ??= interactions.begin();
    },
    end() {
      release?.();
      release = undefined;
    },
  };
}
