import { RobotoMono_500Medium } from '@expo-google-fonts/roboto-mono/500Medium';
import { RobotoMono_700Bold } from '@expo-google-fonts/roboto-mono/700Bold';

/** For `useFonts`, in the few places that need digits of one width. */
export const monoFonts = {
  'RobotoMono-Medium': RobotoMono_500Medium,
  'RobotoMono-Bold': RobotoMono_700Bold,
};
