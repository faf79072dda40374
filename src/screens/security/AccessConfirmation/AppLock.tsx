/*
 * Shows the passcode form for the wallet that the engine names for unlocking, and marks the app as
 * unlocked in the store once the form hands over an opened vault. On the way it uses the keys,
 * while they are at hand, to obtain a missing proof token.
 */
import { Screen } from '@verdane/uikit';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { SignOutButton } from '@/shared/passcode/SignOutButton';
import { confirmSignOutOfAll } from '@/shared/passcode/sign-out';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { mainActions } from '@/store/main/slice';
import { walletGeneratedVaultSelector } from '@/store/selectors';
import { delay } from '@/utils/timing/delay';
import type { UnlockedVault } from '@/wallet/legacy/Vault';
import { vd } from '@/wallet/vd';
import { UnlockForm } from './UnlockForm';

/** After this the request for the proof token goes on behind the tabs. */
const PROOF_WAIT_MS = 3000;

/** Stands in place of the tabs until the owner has unlocked the app. */
export function AppLock() {
  const dispatch = useAppDispatch();
  const hasGeneratedVault = useAppSelector(walletGeneratedVaultSelector) !== null;
  const wallet = vd.walletForUnlock;

  const unlockApp = async (unlocked: UnlockedVault) => {
    if (wallet && !wallet.tonProof.tonProofToken) {
      const proof = unlocked.getKeyPair().then((keyPair) => wallet.tonProof.obtainProof(keyPair));
      // Unlocking waits for the proof, its failure or 3000 ms, whichever comes first, so a slow
      // network can't keep the owner out. The catch also covers a rejection that arrives after the
      // delay has won.
      await Promise.race([proof.catch(() => {}), delay(PROOF_WAIT_MS)]);
    }
    dispatch(mainActions.setUnlocked(true));
  };

  return (
    <Screen alternateBackground>
      <NavBar
        hideBackButton
        rightContent={!hasGeneratedVault && <SignOutButton onPress={confirmSignOutOfAll} />}
      />
      <UnlockForm walletIdentifier={wallet?.identifier} onUnlock={unlockApp} />
    </Screen>
  );
}
