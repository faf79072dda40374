import { View as PlatformView } from 'react-native';
import { Steezy } from '../../steezy/steezy';

/** The platform's view, with a `style` that may hold compiled styles. */
export const View = Steezy.withStyle(PlatformView);
