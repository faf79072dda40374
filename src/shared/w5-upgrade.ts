import { navigate, reset } from '@/navigation/helpers';
import { openSheet } from '@/navigation/navigation';
import { interactions } from '@/platform/interactions';
import { Toast } from '@/store/toast';
import { delay } from '@/utils/delay';
import { WalletListError } from '@/wallet/list/WalletListError';
import { vd } from '@/wallet/vd';

/** The tabs settle first. */
const SWITCHER_DELAY_MS = 300;

/** Adds another contract version of the current key, and points it out in the wallet switcher. */
export async function addAndShowWallet(add: () => Promise<string>): Promise<void> {
  try {
    const flashId = await add();
    reset('Tabs');
    await delay(SWITCHER_DELAY_MS);
    navigate('/switch-wallet', { flashId });
  } catch (error) {
    // A cancelled unlock needs no word.
    if (error instanceof WalletListError) Toast.fail(error.message);
  }
}

const addW5Wallet = () => interactions.runAfter(() => addAndShowWallet(() => vd.addWalletV5()));

/** The stories end with the offer to add a W5 wallet, unless the current wallet is one. */
export function openW5Stories(): void {
  openSheet('W5StoriesScreen', { onPressButton: vd.wallet?.isW5Final ? undefined : addW5Wallet });
}
