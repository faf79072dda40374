import { addToWindowDevice } from '../window-device/register';
import type { ShareText } from './types';

const shared: string[] = [];

addToWindowDevice({ shared });

export const shareText: ShareText = async (text) => {
  shared.push(text);
};
