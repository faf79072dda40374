/*
 * Shares a text through React Native's share sheet and drops the result.
 */
import { Share } from 'react-native';
import type { ShareText } from './types';

export const shareText: ShareText = async (text) => {
  await Share.share({ message: text });
};
