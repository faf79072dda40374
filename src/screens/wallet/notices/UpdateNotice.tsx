import { late } from '@/navigation/late';
import { device } from '@/platform/system/device';
import { useAppSelector } from '@/store/hooks';

const UpdatesCell = late(() => import('./UpdatesCell'), 'UpdatesCell');

/** The updater's row. Its script comes once the first screen stands. */
export function UpdateNotice() {
  const isSettled = useAppSelector(({ main }) => main.isMainStackInited);
  return device.updatesItself && isSettled && <UpdatesCell />;
}
