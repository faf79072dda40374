// biome-ignore lint/correctness/useReactNativePlatformComponents: only called on iOS
import { ActionSheetIOS, Alert, Platform } from 'react-native';
import type { AlertButton, Alerts } from './types';

export const alerts: Alerts = {
  // The buttons are copied because the interface takes a readonly array. Left undefined, they stay
  // undefined, and the system adds its own button.
  show(title, message, buttons) {
    Alert.alert(title, message, buttons && [...buttons]);
  },
  showActionSheet(title, options) {
    if (Platform.OS !== 'ios') return Alert.alert(title, undefined, [...options], { cancelable: true });

    // iOS wants positions instead of styles. For options styled default, destructive, cancel this
    // gives `cancelButtonIndex` 2 and `destructiveButtonIndex` [1]; without a cancel option the
    // former is undefined.
    const findAll = (style: AlertButton['style']) =>
      options.flatMap((option, index) => (option.style === style ? [index] : []));
    ActionSheetIOS.showActionSheetWithOptions(
      {
        title,
        options: options.map(({ text }) => text),
        cancelButtonIndex: findAll('cancel')[0],
        destructiveButtonIndex: findAll('destructive'),
      },
      (index) => options[index]?.onPress?.(),
    );
  },
};
