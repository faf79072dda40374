/*
 * Plays Bluetooth in the browser. The adapter and one Ledger are settings objects given to the
 * window device, and a write to either notifies `changes`, which runs the state watchers and the
 * scans again. An opened transport gets the same ledger, the same `changes` and a check of its
 * reach.
 */
import { addToWindowDevice } from '@/platform/window-device/addToWindowDevice';
import type { PlayedBluetooth } from '@/platform/window-device/types';
import { links } from '../links';
import { createListeners } from '../listeners';
import { PlayedLedgerTransport, willingLedger } from './PlayedLedgerTransport';
import type { Bluetooth, BluetoothPermission } from './types';

const changes = createListeners<void>();

/** Assigning a field takes effect at once. */
const watched = <T extends object>(settings: T): T =>
  new Proxy(settings, {
    set(target, field, value) {
      // The value has to be stored before the notice goes out, as listeners read the settings
      // again when they hear it.
      const isSet = Reflect.set(target, field, value);
      changes.notify();
      return isSet;
    },
  });

const adapter = watched<PlayedBluetooth>({
  state: 'poweredOn',
  connect: 'granted',
  scan: 'granted',
  location: 'granted',
});
const ledger = watched({ ...willingLedger });
addToWindowDevice({ bluetooth: adapter, ledger });

/**
 * Until a permission has been requested, a check answers "denied" even if the adapter says
 * "granted"; only "unavailable" shows through.
 */
const asked = new Set<BluetoothPermission>();

export const bluetooth: Bluetooth = {
  watchState(listener) {
    let told: typeof adapter.state | undefined;
    const tell = () => {
      // Changes of the ledger or of a permission arrive here too, and must not repeat the same
      // state.
      if (told === adapter.state) return;
      told = adapter.state;
      listener(told);
    };
    tell();
    return changes.subscribe(tell);
  },
  checkPermissions: async (names) =>
    names.map((name) => (asked.has(name) || adapter[name] === 'unavailable' ? adapter[name] : 'denied')),
  async requestPermissions(names) {
    for (const name of names) asked.add(name);
    return names.map((name) => adapter[name]);
  },
  openSettings: () => links.open('App-Prefs:Bluetooth'),
  findLedgers(listener) {
    // Unlike the state, the id is told again after every change while the adapter is on.
    const tell = () => adapter.state === 'poweredOn' && listener(ledger.id);
    tell();
    return changes.subscribe(tell);
  },
  async openLedger(deviceId) {
    const isInReach = () => adapter.state === 'poweredOn' && ledger.id === deviceId;
    if (!isInReach()) throw new Error('No such device nearby');
    return new PlayedLedgerTransport(ledger, changes, isInReach);
  },
};
