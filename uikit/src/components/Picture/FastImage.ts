import { Image } from 'expo-image';
import { Steezy } from '../../steezy/steezy';

/** The image cache's own view, with a `style` that may hold compiled styles. */
export const FastImage = Steezy.withStyle(Image);
