import { t } from '@/i18n/translator';
import { Toast } from '@/store/toast';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { delay } from '@/utils/timing/delay';
import type { Wallet } from '@/wallet/Wallet';

const TOAST_MS = 200;

/** The relay's transfers take seqnos too. While it has one of this wallet, the user is told, and nothing is signed. */
export async function requireIdleBattery({ battery }: Wallet): Promise<void> {
  if ((await battery.getStatus()).length === 0) return;
  Toast.fail(t('transfer_pending_by_battery_error'));
  await delay(TOAST_MS);
  throw new CanceledActionError();
}
