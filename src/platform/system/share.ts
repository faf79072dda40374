import { Share } from 'react-native';

/** Opens the system's share sheet; resolves once it is closed, whatever the user did. */
export type ShareText = (text: string) => Promise<void>;

export const shareText: ShareText = async (text) => {
  await Share.share({ message: text });
};
