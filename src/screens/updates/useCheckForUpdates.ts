import { device } from '@/platform/system/device';
import { useAfterStart } from '@/store/useAfterStart';

/** The updater itself loads late, and only where no store updates the app. */
export const useCheckForUpdates = () =>
  useAfterStart(async () => {
    if (!device.updatesItself) return;
    const { offerUpdate } = await import('./offerUpdate');
    await offerUpdate();
  });
