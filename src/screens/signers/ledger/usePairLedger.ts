import { useEffect, useState } from 'react';
import { bluetooth } from '@/platform/system/bluetooth';

/** The id of the Ledger that was found last, or null. */
export function usePairLedger(isBluetoothAvailable: boolean): string | null {
  const [deviceId, setDeviceId] = useState<string | null>(null);

  useEffect(() => {
    if (!isBluetoothAvailable) return;
    // Devices report themselves again and again; two of them would take turns for ever.
    const found = new Set<string>();
    return bluetooth.findLedgers((id) => {
      if (!found.has(id)) setDeviceId(id);
      found.add(id);
    });
  }, [isBluetoothAvailable]);
  return deviceId;
}
