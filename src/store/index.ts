export { ThemeOptions, useAppThemeStore } from './app-theme';
export { Toast, ToastSize, useToastStore } from './toast';
export { useThemeName } from './useThemeName';
