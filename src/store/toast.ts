import type { ToastOptions, ToastService } from '@verdane/uikit';
import { create } from 'zustand';
import { subscribeWithSelector } from 'zustand/middleware';
import { t } from '@/i18n/translator';
import { haptics } from '@/platform/system/haptics';
import { toError } from '@/utils/errors/toError';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';

export const ToastSize = { Small: 'small', Large: 'large' } as const;
export type ToastSize = (typeof ToastSize)[keyof typeof ToastSize];

export interface ToastRecord extends ToastOptions {
  message: string;
  size: ToastSize;
}

interface ToastState {
  /** The one toast on screen, or about to be. */
  currentToast: ToastRecord | null;
  /** True from a request to hide until the toast has slid out. */
  shouldHide: boolean;
  toastTimeout: ReturnType<typeof setTimeout> | null;
  actions: ToastService & { cancelAutoHide(): void };
}

const DEFAULT_DURATION = 3000;

export const useToastStore = create<ToastState>()(
  subscribeWithSelector((set, get) => {
    const cancelAutoHide = () => {
      clearTimeout(get().toastTimeout ?? undefined);
      set({ toastTimeout: null });
    };

    const hide = () => {
      cancelAutoHide();
      set({ shouldHide: true });
    };

    const show = (message?: string, options: ToastOptions = {}) => {
      const { duration = DEFAULT_DURATION, size = ToastSize.Large } = options;
      cancelAutoHide();
      set({
        currentToast: { ...options, message: message || t('error_occurred'), size },
        shouldHide: false,
        toastTimeout: duration === -1 ? null : setTimeout(hide, duration),
      });
    };

    return {
      currentToast: null,
      shouldHide: false,
      toastTimeout: null,
      actions: {
        show,
        fail(message, options) {
          show(message, options);
          haptics.trigger('notificationError');
        },
        success(message, options) {
          show(message, options);
          haptics.trigger('notificationSuccess');
        },
        warning(message, options) {
          show(message, { ...options, warning: true });
          haptics.trigger('notificationSuccess');
        },
        loading: () => show(t('loading'), { duration: -1, isLoading: true }),
        hide,
        clear: () => set({ currentToast: null, shouldHide: false }),
        cancelAutoHide,
      },
    };
  }),
);

/** The app's toasts, for code anywhere. */
export const Toast: ToastService = useToastStore.getState().actions;

/** Before that, nobody has noticed a wait. */
const LOADING_DELAY_MS = 300;

/** Says that something loads, until the result is called or the signal aborts. Another toast in its place stays. */
export function showLoading(signal?: AbortSignal): () => void {
  let own: ToastRecord | null = null;
  const earlier = useToastStore.getState().currentToast;
  const timer = setTimeout(() => {
    const { currentToast } = useToastStore.getState();
    // What has failed meanwhile must be read.
    const isTold = currentToast !== null && currentToast !== earlier && !currentToast.isLoading;
    if (signal?.aborted || isTold) return;
    Toast.loading();
    own = useToastStore.getState().currentToast;
  }, LOADING_DELAY_MS);
  const hide = () => {
    clearTimeout(timer);
    if (own && own === useToastStore.getState().currentToast) Toast.hide();
  };
  signal?.addEventListener('abort', hide);
  return hide;
}

/** Says why an action has failed, unless its user called it off or has been told. */
export function toastFailure(thrown: unknown): void {
  if (!(thrown instanceof CanceledActionError)) Toast.fail(toError(thrown).message);
}
