/*
 * Pairs a Ledger and leads on to the choice of its wallets. The hooks form a chain: available
 * Bluetooth lets usePairLedger find a device id, the id opens the connection, and its TON
 * transport together with the id yields the reader of accounts. Pressing continue reads the
 * accounts, looks up their wallets and opens the chooser, whose onDone adds the chosen ones and
 * goes on with the setup.
 */
import { Button, Modal, Steezy, View } from '@verdane/uikit';
import { useState } from 'react';
import { t } from '@/i18n/translator';
import { navigate } from '@/navigation/helpers';
import { useNavigation } from '@/navigation/useNavigation';
import { interactions } from '@/platform/system/interactions';
import { Toast } from '@/store/toast';
import { useUnmountSignal } from '@/utils/hooks/useUnmountSignal';
import { vd } from '@/wallet/vd';
import { openNextSetupStep } from '../openNextSetupStep';
import { useLedgerAccounts } from './accounts';
import { findStep, LedgerConnectionSteps } from './LedgerConnectionSteps';
import { useBluetoothAvailable } from './useBluetoothAvailable';
import { useConnectLedger } from './useConnectLedger';
import { usePairLedger } from './usePairLedger';

export function PairLedgerModal() {
  const nav = useNavigation();
  const untilClosed = useUnmountSignal();
  const deviceId = usePairLedger(useBluetoothAvailable());
  const connection = useConnectLedger(deviceId);
  const readAccounts = useLedgerAccounts(connection.tonTransport, deviceId);
  const [isLoading, setLoading] = useState(false);

  async function offerAccounts() {
    // The continue button isn't disabled before the device is ready; a press that comes too early
    // ends here.
    if (!connection.tonTransport || !deviceId) return;
    const deviceModel = connection.transport?.deviceModel?.productName ?? 'Ledger';
    setLoading(true);
    try {
      const walletsInfo = await vd.getLedgerWalletsInfo(await readAccounts(), deviceId);
      // The user may close the modal during the reading. Without this check, goBack would then
      // leave another screen, and the chooser would open unasked.
      if (untilClosed.current?.aborted) return;
      nav.goBack();
      interactions.runAfter(() =>
        navigate('ImportWalletStack', {
          screen: 'ChooseLedgerWallets',
          params: {
            walletsInfo,
            // Runs after the modal is gone, so it relies on the deviceId and deviceModel captured
            // at the press, not on the live connection.
            onDone: async (chosen) =>
              openNextSetupStep(await vd.addLedgerWallets(chosen, deviceId, deviceModel)),
          },
        }),
      );
    } catch {
      // A failure after closing stays quiet, since nobody is waiting for the result.
      if (!untilClosed.current?.aborted) Toast.fail();
    } finally {
      setLoading(false);
    }
  }

  return (
    <Modal>
      <Modal.Header title={t('ledger.connect_title')} />
      <Modal.Content>
        <View style={styles.steps}>
          <LedgerConnectionSteps currentStep={findStep(connection, 'all-completed')} />
        </View>
      </Modal.Content>
      <Modal.Footer>
        <View style={styles.buttons}>
          <View style={styles.button}>
            <Button title={t('cancel')} color="secondary" onPress={nav.goBack} />
          </View>
          <View style={styles.button}>
            <Button title={t('continue')} loading={isLoading} onPress={offerAccounts} />
          </View>
        </View>
      </Modal.Footer>
    </Modal>
  );
}

const styles = Steezy.create({
  steps: { paddingHorizontal: 16 },
  buttons: { flexDirection: 'row', gap: 16, padding: 16 },
  button: { flex: 1 },
});
