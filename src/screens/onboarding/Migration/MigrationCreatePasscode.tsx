/*
 * Asks for a new passcode and migrates the phrase under it. On failure it reports the error, waits
 * briefly and starts the form afresh, so the user can try again with the same phrase.
 */
import { Screen } from '@verdane/uikit';
import { useState } from 'react';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { CreatePinForm } from '@/shared/passcode/CreatePinForm';
import { toError } from '@/utils/errors/toError';
import type { RouteProps } from '@/utils/routes';
import { delay } from '@/utils/timing/delay';
import { reportMigrationFailure, useMigration } from './useMigration';

const RETRY_DELAY_MS = 300;

/** For a phrase that was read without the old passcode. */
export function MigrationCreatePasscode({ mnemonic }: RouteProps<'MigrationCreatePasscode'>) {
  const { doMigration } = useMigration();
  const [attempt, setAttempt] = useState(0);

  async function migrate(passcode: string) {
    try {
      await doMigration(mnemonic, passcode);
    } catch (error) {
      reportMigrationFailure(toError(error));
      await delay(RETRY_DELAY_MS);
      // A new key remounts the form, which drops the passcode entered in it.
      setAttempt((count) => count + 1);
    }
  }

  return (
    <Screen>
      <NavBar />
      <CreatePinForm key={attempt} onPinCreated={migrate} />
    </Screen>
  );
}
