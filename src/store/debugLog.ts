import { getCurrentRouteName } from '@/navigation/container';
import { mainActions } from './main/slice';
import { store } from './store';
import { withoutSecrets } from './withoutSecrets';

/** Adds an entry to the in-app log, which is stored and which the developer tools show. */
export function debugLog(...values: unknown[]): void {
  const masked = values.map(withoutSecrets);
  const log = masked.length === 1 ? masked[0] : masked;
  store.dispatch(mainActions.addLog({ log, trace: null, screen: getCurrentRouteName() ?? 'Unknown' }));
}
