import { BlockingLoader } from '@verdane/uikit';
import { Toast } from '@/store/toast';

/** Holds the screen until the wallets are added, and reports a failure. */
export async function addWithLoader(addWallets: () => Promise<void>): Promise<void> {
  BlockingLoader.show();
  try {
    await addWallets();
  } catch {
    Toast.fail();
  } finally {
    BlockingLoader.hide();
  }
}
