/*
 * Plays the system's links in a browser: a URL that the app opens is only recorded, and `openUrl`
 * on the window device hands one to the current subscribers.
 */
import { addToWindowDevice } from '../window-device';
import type { Links } from './types';

const listeners = new Set<(url: string) => void>();
const opened: string[] = [];

addToWindowDevice({
  opened,
  openUrl(url) {
    // Iterates over a copy, so that a listener added during the call doesn't get this link too.
    for (const listener of [...listeners]) {
      listener(url);
    }
  },
});

export const links: Links = {
  // The page's own address is no launch link.
  getInitialUrl: async () => new URLSearchParams(window.location.search).get('link'),
  subscribe(listener) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  canOpen: async () => true,
  async open(url) {
    opened.push(url);
  },
  async openSettings() {
    opened.push('app-settings:');
  },
};
