import { useEffect, useState } from 'react';
import { SUCCESS_DELAY_MS } from '@/shared/passcode/passcode-check';
import { usePasscodeEntry } from '@/shared/passcode/usePasscodeEntry';
import type { Wait } from '@/shared/passcode/usePendingSteps';
import { Toast, ToastSize } from '@/store/toast';
import { describeFailure } from '@/store/wallet/describeFailure';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { whenActive } from '@/utils/phone/whenActive';
import { delayInView } from '@/utils/timing/delayInView';
import { useBiometrySettings } from '@/wallet/hooks/security';
import { UnlockedVault } from '@/wallet/legacy/Vault';
import { NoVaultError } from '@/wallet/vault/errors';
import { vault, vd } from '@/wallet/vd';

export interface UnlockOptions {
  /** Whose keys are asked for; the current wallet's if absent. */
  walletIdentifier?: string;
  withoutBiometryOnOpen?: boolean;
  onUnlock(unlocked: UnlockedVault): void | Promise<void>;
}

/** A wallet without a phrase in the vault borrows that of one which has. */
async function openVault(passcode: string, walletIdentifier?: string) {
  const target = walletIdentifier ? vd.wallets.get(walletIdentifier) : vd.wallet;
  const unlockWallet = target?.isWatchOnly || target?.isExternal ? vd.walletForUnlock : target;
  if (!target || !unlockWallet) throw new NoVaultError();
  const mnemonic = await vault.exportWithPasscode(unlockWallet.identifier, passcode);
  return UnlockedVault.ofWallet({ ...target.config, pubkey: unlockWallet.pubkey }, mnemonic);
}

/** Opens the vault with the typed passcode, or with the one that biometry releases. */
export function useUnlock({ walletIdentifier, withoutBiometryOnOpen, onUnlock }: UnlockOptions) {
  const [biometryFailed, setBiometryFailed] = useState(false);
  const biometry = useBiometrySettings();
  const offersBiometry = biometry.isAvailable && biometry.isEnabled && !biometryFailed;

  const entry = usePasscodeEntry({
    async check(passcode, wait) {
      await unlock(passcode, wait);
      // A new finger or face voids biometry's copy of the passcode.
      if (biometryFailed) biometry.enableBiometry(passcode).catch(() => {});
    },
  });

  async function unlock(passcode: string, wait: Wait) {
    const unlocked = await wait(openVault(passcode, walletIdentifier));
    entry.dots.current?.triggerSuccess();
    await wait(delayInView(SUCCESS_DELAY_MS));
    vd.rememberPasscode(passcode);
    await onUnlock(unlocked);
  }

  function tryBiometry() {
    void entry.pending.run(
      async (wait) => unlock(await wait(vault.exportPasscodeWithBiometry()), wait),
      (error) => {
        if (!error.message.includes('User canceled')) {
          Toast.fail(describeFailure(error), { size: ToastSize.Small });
          setBiometryFailed(true);
        }
        entry.refuse();
      },
    );
  }

  const handleOpen = useEffectEvent(() => {
    if (offersBiometry && !withoutBiometryOnOpen) tryBiometry();
  });
  // Only once: the system's prompt makes the app inactive, and active again. In the background it would fail.
  useEffect(() => whenActive(() => handleOpen()), []);

  return { entry, offersBiometry, tryBiometry };
}
