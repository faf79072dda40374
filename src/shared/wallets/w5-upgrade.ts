import { navigate, reset } from '@/navigation/helpers';
import { openSheet } from '@/navigation/navigation';
import { interactions } from '@/platform/system/interactions';
import { toastFailure } from '@/store/toast';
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
    toastFailure(error);
  } finally {
    isAdding = false;
  }
}

const addW5Wallet = () => interactions.runAfter(() => addAndShowWallet(() => vd.addWalletV5()));

/** The stories end with the offer to add a W5 wallet, unless the current wallet is one. */
export function openW5Stories(): void {
  openSheet('W5StoriesScreen', { onPressButton: vd.wallet?.isW5Final ? undefined : addW5Wallet });
}
