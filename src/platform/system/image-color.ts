import { Image } from 'expo-image';

/** The colour that a picture has as a whole, as "#rrggbb". Rejects if the picture can't be read. */
export type ReadImageColor = (uri: string) => Promise<string>;

const BASE83 = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~';

/** Characters 2 to 5 of a BlurHash are the picture's mean colour. */
export const readImageColor: ReadImageColor = async (uri) => {
  const hash = await Image.generateBlurhashAsync(uri, [1, 1]);
  if (!hash) throw new Error('The picture has no colour');
  const rgb = [...hash.slice(2, 6)].reduce((value, digit) => value * 83 + BASE83.indexOf(digit), 0);
  return `#${rgb.toString(16).padStart(6, '0')}`;
};
