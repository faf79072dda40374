import { createExternalRef } from './createExternalRef';

export interface ToastOptions {
  size?: 'small' | 'large';
  /** Milliseconds; -1 keeps the toast until `hide`. */
  duration?: number;
  warning?: boolean;
  isLoading?: boolean;
}

export interface ToastService {
  show(message?: string, options?: ToastOptions): void;
  success(message?: string, options?: ToastOptions): void;
  warning(message?: string, options?: ToastOptions): void;
  fail(message?: string, options?: ToastOptions): void;
  loading(): void;
  hide(): void;
  clear(): void;
}

/** Silent until the app has put its toasts behind it, at start-up. */
export const Toast = createExternalRef<ToastService>();
