import type Transport from '@ledgerhq/hw-transport';
import { TonTransport } from '@ton-community/ton-ledger';
import { bluetooth } from '@/platform/system/bluetooth';

const RETRY_MS = 3000;
const APP_CHECK_MS = 1000;
/** A device that is back by then was never gone for the user. */
const DISCONNECT_GRACE_MS = 2000;

export interface LedgerConnection {
  transport: Transport | null;
  /** There once the TON app is open on the device. */
  tonTransport: TonTransport | null;
}

export const noConnection: LedgerConnection = { transport: null, tonTransport: null };

/** The screens that use a Ledger. Those of the same device share its connection, and the last one closes it. */
const users = new Set<{ deviceId: string }>();

/** Connects to one device, again whenever it is lost, and waits for its TON app. Returns what ends all that. */
export function connectLedger(deviceId: string, onChange: (connection: LedgerConnection) => void) {
  const user = { deviceId };
  let isStopped = false;
  let dropCurrent = () => {};
  let retryTimer: ReturnType<typeof setTimeout>;

  async function close(transport: Transport) {
    const isShared = [...users].some((other) => other !== user && other.deviceId === deviceId);
    if (!isShared) await transport.close();
  }

  async function open() {
    try {
      const transport = await bluetooth.openLedger(deviceId);
      if (isStopped) await close(transport);
      else use(transport);
    } catch {
      if (!isStopped) retryTimer = setTimeout(open, RETRY_MS);
    }
  }

  function use(transport: Transport) {
    dropCurrent();
    let isConnected = true;
    let appTimer: ReturnType<typeof setTimeout>;
    let graceTimer: ReturnType<typeof setTimeout>;

    async function checkApp() {
      const tonTransport = new TonTransport(transport);
      // A locked device answers with an error.
      const isOpen = await tonTransport.isAppOpen().catch(() => false);
      if (!isConnected) return;
      if (isOpen) onChange({ transport, tonTransport });
      else appTimer = setTimeout(checkApp, APP_CHECK_MS);
    }

    function stopUsing() {
      isConnected = false;
      transport.off('disconnect', reconnect);
      clearTimeout(appTimer);
    }

    function reconnect() {
      stopUsing();
      graceTimer = setTimeout(() => {
        dropCurrent();
        onChange(noConnection);
      }, DISCONNECT_GRACE_MS);
      void open();
    }

    dropCurrent = () => {
      dropCurrent = () => {};
      stopUsing();
      clearTimeout(graceTimer);
      close(transport).catch(() => {});
    };
    transport.on('disconnect', reconnect);
    onChange({ transport, tonTransport: null });
    appTimer = setTimeout(checkApp, APP_CHECK_MS);
  }

  users.add(user);
  void open();
  return () => {
    isStopped = true;
    users.delete(user);
    clearTimeout(retryTimer);
    dropCurrent();
  };
}
