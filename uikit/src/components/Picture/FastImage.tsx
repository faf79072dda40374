import { Image, type ImageProps } from 'expo-image';
import { Steezy } from '../../steezy/steezy';

/** The image cache's own view, with a `style` that may hold compiled styles. Without a label it is decoration. */
export const FastImage = Steezy.withStyle((props: ImageProps) => (
  <Image accessibilityLabel={props.alt ?? ''} {...props} />
));
