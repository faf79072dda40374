import type { TonTransport } from '@ton-community/ton-ledger';
import { useEffect, useRef, useState } from 'react';
import { late } from '@/navigation/late';
import { openSheet } from '@/navigation/navigation';
import { useLeave } from '@/navigation/open-requests';
import { useNavigation } from '@/navigation/useNavigation';
import { Toast } from '@/store/toast';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { useUnmountSignal } from '@/utils/hooks/useUnmountSignal';
import { isOlderVersion } from '@/utils/isOlderVersion';
import { triggerNotificationError } from '@/utils/phone/haptics';
import { delay } from '@/utils/timing/delay';
import { delayInView } from '@/utils/timing/delayInView';
import { vd } from '@/wallet/vd';
import { getLedgerAccountPathByIndex } from './accounts';
import { findStep, type LedgerConnectionStep } from './LedgerConnectionSteps';
import { useBluetoothAvailable } from './useBluetoothAvailable';
import { useConnectLedger } from './useConnectLedger';

const SHOW_DONE_MS = 1500;
const CLOSING_MS = 700;
/** Long enough to read what to change on the device. */
const REASON_MS = 5000;
/** The status with which a device says that its user declined. */
const DECLINED = '0x6985';

export interface LedgerRequest<Result> {
  walletIdentifier: string;
  minRequiredVersion?: string;
  /** Asks the device, and checks the signature under the wallet's key. */
  sign(device: TonTransport, path: number[], pubkey: Buffer): Promise<Result>;
  onDone(result: Result): void;
  onClose(): void;
}

const openLedgerRequireUpdateModal = (requiredVersion: string) =>
  openSheet({
    path: '/ledger-require-update',
    component: late(() => import('./LedgerRequireUpdateModal'), 'LedgerRequireUpdateModal'),
    params: { requiredVersion },
  });

interface LedgerSigning {
  currentStep: LedgerConnectionStep;
  /** For the sheet, which tells when it starts to close. */
  handleAnimate(from: number, to: number): void;
}

/** Has the wallet's Ledger sign once its TON app is open, and closes the sheet after that. */
export function useLedgerSigning<Result>(request: LedgerRequest<Result>): LedgerSigning {
  const { walletIdentifier, minRequiredVersion, sign, onDone, onClose } = request;
  const nav = useNavigation();
  const leave = useLeave();
  const [wallet] = useState(() => vd.wallets.get(walletIdentifier)?.config);
  const [isDone, setDone] = useState(false);
  const untilClosed = useUnmountSignal();
  const isAsking = useRef(false);
  const isSigned = useRef(false);
  const isClosing = useRef(false);

  useBluetoothAvailable();
  const connection = useConnectLedger(wallet?.ledger?.deviceId ?? null);

  /** From the user's cancelling on, no answer of the device counts. */
  const isClosed = () => isClosing.current || untilClosed.current?.aborted === true;

  async function isTooOld(device: TonTransport) {
    return minRequiredVersion !== undefined && isOlderVersion(await device.getVersion(), minRequiredVersion);
  }

  async function askForUpdate(version: string) {
    nav.goBack();
    triggerNotificationError();
    await delay(CLOSING_MS);
    openLedgerRequireUpdateModal(version);
  }

  async function finish(result: Result) {
    isSigned.current = true;
    setDone(true);
    // Another request waits meanwhile: it would close the sheet that wants the signature. And once connected, an app may
    // ask for a payment while this one still goes down.
    leave(true);
    await delayInView(SHOW_DONE_MS);
    if (!isClosed()) nav.goBack();
    onDone(result);
  }

  const ask = useEffectEvent(async (device: TonTransport) => {
    if (!wallet?.ledger || isAsking.current || isSigned.current) return;
    isAsking.current = true;
    try {
      // Without an answer the sheet waits for the next connection.
      const isOld = await isTooOld(device).catch(() => null);
      if (isClosed() || isOld === null) return;
      if (isOld && minRequiredVersion) return await askForUpdate(minRequiredVersion);

      const path = getLedgerAccountPathByIndex(wallet.ledger.accountIndex);
      const result = await sign(device, path, Buffer.from(wallet.pubkey, 'hex'));
      if (!isClosed()) await finish(result);
    } catch (error) {
      if (isClosed()) return;
      nav.goBack();
      const reason = error instanceof Error ? error.message : String(error);
      if (!reason.includes(DECLINED)) Toast.fail(reason, { duration: REASON_MS });
    } finally {
      isAsking.current = false;
    }
  });
  useEffect(() => {
    if (connection.tonTransport) void ask(connection.tonTransport);
  }, [connection.tonTransport]);

  const cancel = useEffectEvent(() => {
    if (!isSigned.current) onClose();
  });
  useEffect(() => () => cancel(), []);

  return {
    currentStep: isDone ? 'all-completed' : findStep(connection, 'confirm-tx'),
    handleAnimate(_from, to) {
      isClosing.current = to < 0;
    },
  };
}
