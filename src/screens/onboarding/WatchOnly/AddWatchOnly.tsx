/*
 * Lets the user add a wallet by address or name without its keys. Each edit goes through
 * useWatchedAddress, which sets the watched address once the text names one; until then the button
 * stays disabled. Submitting adds the wallet as a pending run, then opens either the notification
 * step or the final one with the new identifiers. An error ends the spinner and marks the field
 * until the next edit.
 */
import { useFocusEffect } from '@react-navigation/native';
import { Button, KeyboardSpacer, Screen, Spacer, Steezy, View } from '@verdane/uikit';
import { useCallback, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { t } from '@/i18n/translator';
import { openSetupNotifications, openSetupWalletDone } from '@/navigation/routes/open';
import { StepHeading } from '@/shared/components/StepHeading';
import { usePendingSteps } from '@/shared/passcode/usePendingSteps';
import { AddressInput } from '@/shared/recipient/AddressInput';
import { Toast } from '@/store/toast';
import { HttpError } from '@/utils/requests/http';
import { vd } from '@/wallet/vd';
import { isPushDenied } from '../wallet-steps';
import { useWatchedAddress } from './useWatchedAddress';

/** The indexer says so when it knows no key behind the address. */
const isUnknownAccount = (error: Error) => error instanceof HttpError && Boolean(error.response?.data.error);

export function AddWatchOnly() {
  const { watched, isLookingUp, read } = useWatchedAddress();
  const [isAdding, setAdding] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const pending = usePendingSteps();
  const form = useRef<ScrollView>(null);

  // Leaving the form has cancelled what was being added.
  useFocusEffect(useCallback(() => setAdding(false), []));

  /** On a low screen the keyboard leaves no room for all of the form. */
  const revealField = () => form.current?.scrollToEnd({ animated: false });

  // Clears the mark of the last failed attempt first, so the error shown always belongs to the
  // text now in the field. The result of read is passed on, because the input takes it as its own
  // answer.
  const updateRecipient: typeof read = (text, options) => {
    setFailed(false);
    return read(text, options);
  };

  const add = () => {
    // The keyboard's submit reaches this method too, and the button's disabled state doesn't cover
    // that path: without the check, a lookup still running would leave no address to add.
    if (!watched) return;
    setAdding(true);
    void pending.run(
      async (wait) => {
        // "alice.ton" and plain "alice" both give the name "alice"; a typed address has no domain,
        // so the name is undefined.
        const name = watched.domain?.split('.')[0];
        const identifiers = await vd.addWatchOnlyWallet(watched.address, name, wait);
        // With no current wallet, isPushDenied gives true, which leads to the final step. isAdding
        // stays true on success and is reset when this screen gains focus again.
        const open = (await wait(isPushDenied())) ? openSetupWalletDone : openSetupNotifications;
        open(identifiers);
      },
      (error) => {
        if (isUnknownAccount(error)) Toast.fail(t('add_watch_only.wallet_not_found'));
        setAdding(false);
        setFailed(true);
      },
    );
  };

  return (
    <Screen alternateBackground>
      <Screen.Header alternateBackground />
      <ScrollView
        ref={form}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        onLayout={revealField}
        onContentSizeChange={revealField}
      >
        <View style={styles.content}>
          <StepHeading title={t('add_watch_only.title')} caption={t('add_watch_only.subtitle')} />
          <Spacer y={32} />
          <AddressInput
            recipient={watched}
            updateRecipient={updateRecipient}
            shouldFocus
            dnsLoading={isLookingUp}
            error={hasFailed}
            editable
            onSubmit={add}
          />
        </View>
      </ScrollView>
      <View style={styles.footer}>
        <Button title={t('continue')} disabled={!watched} loading={isAdding} onPress={add} />
        <Spacer y={32} />
        <KeyboardSpacer />
      </View>
    </Screen>
  );
}

const styles = Steezy.create(({ safeArea }) => ({
  content: { paddingTop: 24, paddingBottom: 16, paddingHorizontal: 32 },
  footer: { paddingHorizontal: 32, paddingBottom: safeArea.bottom },
}));
