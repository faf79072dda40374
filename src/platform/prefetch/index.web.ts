import type { Prefetch } from './types';

let prefetching = false;

/** Tells `late-import` that the `import()` in progress is only to fetch its script. */
export const isPrefetching = () => prefetching;

/** In a browser the network takes the time. A module that has been run holds memory, opened or not. */
export const prefetch: Prefetch = (importModule) => {
  prefetching = true;
  try {
    return importModule();
  } finally {
    prefetching = false;
  }
};
