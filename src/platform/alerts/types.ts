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
