/*
 * Records shared texts in an array on the window device instead of opening a sheet.
 */
import { addToWindowDevice } from '../window-device/addToWindowDevice';
import type { ShareText } from './types';

const shared: string[] = [];

addToWindowDevice({ shared });

export const shareText: ShareText = async (text) => {
  shared.push(text);
};
