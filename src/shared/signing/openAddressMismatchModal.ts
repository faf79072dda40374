import { openListedSheet } from '@/navigation/navigation';

/** For a request that is meant for the wallet at `source`. `retry` runs once the user has switched to it. */
export function openAddressMismatchModal(retry: () => void, source: string): true {
  openListedSheet('AddressMismatch', { source, onSwitchAddress: retry });
  return true;
}
