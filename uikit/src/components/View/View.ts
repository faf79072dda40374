import { View as PlatformView } from 'react-native';
import { Box as PlatformBox } from '@/platform/box';
import { Steezy } from '../../steezy/steezy';

/** The platform's view, with a `style` that may hold compiled styles. */
export const View = Steezy.withStyle(PlatformView);

/** A `View` that takes only `style` and `children`, and is cheaper for it: for the rows of long lists. */
export const Box = Steezy.withStyle(PlatformBox);
