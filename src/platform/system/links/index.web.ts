/*
 * Plays the phone's links in the browser: nothing really opens, the address is just logged in
 * `opened` and shown as a note. Through the window device, `openUrl` sends a link to the
 * subscribers and `refused` sets the beginnings that no app takes.
 */
import { addToWindowDevice } from '@/platform/window-device/addToWindowDevice';
import { readLaunch } from '@/platform/window-device/launch';
import { showNote } from '@/platform/window-device/showNote';
import { createListeners } from '../listeners';
import { assertOpenable } from './assertOpenable';
import type { Links } from './types';

const incoming = createListeners<string>();
const opened: string[] = [];
let refused: string[] = [];

addToWindowDevice({
  opened,
  openUrl: incoming.notify,
  get refused() {
    return refused;
  },
  set refused(beginnings) {
    refused = beginnings;
  },
});

function canOpen(url: string): boolean {
  return !refused.some((beginning) => url.startsWith(beginning));
}

export const links: Links = {
  getInitialUrl: async () => readLaunch('link'),
  subscribe: incoming.subscribe,
  canOpen: async (url) => canOpen(url),
  async open(url) {
    assertOpenable(url);
    if (!canOpen(url)) {
      throw new Error(`No app opens ${url}`);
    }
    opened.push(url);
    showNote(`The phone opens ${url}`);
  },
  async openSettings() {
    opened.push('app-settings:');
    showNote('The phone opens its settings');
  },
};
