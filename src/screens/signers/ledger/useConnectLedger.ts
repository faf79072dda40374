import { useEffect, useState } from 'react';
import { connectLedger, type LedgerConnection, noConnection } from './connectLedger';

/** The connection to this device, for as long as the screen is there. */
export function useConnectLedger(deviceId: string | null): LedgerConnection {
  const [connection, setConnection] = useState(noConnection);

  useEffect(() => {
    if (deviceId === null) return;
    const disconnect = connectLedger(deviceId, setConnection);
    return () => {
      disconnect();
      setConnection(noConnection);
    };
  }, [deviceId]);
  return connection;
}
