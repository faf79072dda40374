import { useSyncExternalStore } from 'react';

/** Says whether the whole app is blocked; the last call decides. */
export class BlockingLoaderStore {
  private isShown = false;
  private readonly listeners = new Set<() => void>();

  show = () => this.setShow(true);

  hide = () => this.setShow(false);

  setShow = (isShown: boolean) => {
    if (isShown === this.isShown) return;
    this.isShown = isShown;
    for (const listener of [...this.listeners]) listener();
  };

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  getSnapshot = () => this.isShown;
}

/** Blocks the app while a long operation runs. Whoever shows it hides it, also when the operation fails. */
export const BlockingLoader = new BlockingLoaderStore();

export const useIsBlocked = () => useSyncExternalStore(BlockingLoader.subscribe, BlockingLoader.getSnapshot);
