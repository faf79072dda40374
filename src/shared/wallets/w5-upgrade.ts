import { navigate, reset } from '@/navigation/helpers';
import { openSheet } from '@/navigation/navigation';
import { interactions } from '@/platform/system/interactions';
import { Toast } from '@/store/toast';
import { toError } from '@/utils/errors/toError';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { delay } from '@/utils/timing/delay';
import { vd } from '@/wallet/vd';

/** The tabs settle first. */
const SWITCHER_DELAY_MS = 300;

/** The row stays pressable while the vault is written. */
let isAdding = false;

/** Adds another contract version of the current key, and points it out in the wallet switcher. */
export async function addAndShowWallet(add: () => Promise<string>): Promise<void> {
  if (isAdding) return;
  isAdding = true;
  try {
    const flashId = await add();
    reset('Tabs');
    await delay(SWITCHER_DELAY_MS);
    navigate('/switch-wallet', { flashId });
  } catch (error) {
    if (!(error instanceof CanceledActionError)) Toast.fail(toError(error).message);
  } finally {
    isAdding = false;
  }
}

const addW5Wallet = () => interactions.runAfter(() => addAndShowWallet(() => vd.addWalletV5()));

/** The stories end with the offer to add a W5 wallet, unless the current wallet is one. */
export function openW5Stories(): void {
  openSheet('W5StoriesScreen', { onPressButton: vd.wallet?.isW5Final ? undefined : addW5Wallet });
}
