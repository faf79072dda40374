// biome-ignore lint/correctness/useReactNativePlatformComponents: only called on iOS
import { ActionSheetIOS, Alert, Platform } from 'react-native';

export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface Alerts {
  /** The system's dialog; it stays until a button is pressed. Without buttons it has one, "OK". */
  show(title: string, message?: string, buttons?: readonly AlertButton[]): void;
  /** The system's action sheet. Android has none and shows a dialog, which holds three options at most. */
  showActionSheet(title: string, options: readonly AlertButton[]): void;
}

export const alerts: Alerts = {
  show(title, message, buttons) {
    Alert.alert(title, message, buttons && [...buttons]);
  },
  showActionSheet(title, options) {
    if (Platform.OS !== 'ios') return Alert.alert(title, undefined, [...options], { cancelable: true });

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
