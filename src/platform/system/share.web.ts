/*
 * Plays the share sheet in a browser: each text joins a list on the window device and appears in a
 * note.
 */
import { addToWindowDevice } from '../window-device/addToWindowDevice';
import { showNote } from '../window-device/showNote';
import type { ShareText } from './share';

const shared: string[] = [];

addToWindowDevice({ shared });

export const shareText: ShareText = async (text) => {
  shared.push(text);
  showNote(`The phone shares: ${text}`);
};
