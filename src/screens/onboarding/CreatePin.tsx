import { Screen } from '@verdane/uikit';
import { useState } from 'react';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { openSetupNotifications, openSetupWalletDone } from '@/navigation/routes/open';
import { CreatePinForm } from '@/shared/passcode/CreatePinForm';
import { walletGeneratedVaultSelector } from '@/store/selectors';
import { store } from '@/store/store';
import { vd } from '@/wallet/vd';
import { createWallets } from './wallet-steps';

export interface CreatePinParams {
  isImport?: boolean;
  isTestnet?: boolean;
}

/** Puts the generated vault's phrase behind a new passcode. */
export function CreatePin({ isImport, isTestnet }: CreatePinParams) {
  // A link can start another flow above this screen, and that one replaces the generated vault.
  const [imported] = useState(() => (isImport ? walletGeneratedVaultSelector(store.getState()) : null));

  async function createWithPasscode(pin: string) {
    const identifiers = await createWallets({ pin, isTestnet, vault: imported });
    // Whoever imports a phrase has it written down already.
    if (isImport) vd.saveLastBackupTimestampAll(identifiers);
    if (vd.wallet?.notifications.isAvailable) openSetupNotifications(identifiers);
    else openSetupWalletDone(identifiers);
  }

  return (
    <Screen alternateBackground>
      <NavBar />
      <CreatePinForm onPinCreated={createWithPasscode} />
    </Screen>
  );
}
