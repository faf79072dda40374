/*
 * Plays a Bluetooth adapter that knows one device. The app's writes arrive as base64 frames, which
 * receive joins into a message for the exchange that bringLedger set. The answer goes back through
 * sendMessage as ReadEvent frames, under the id that monitorCharacteristic stored, so the app has
 * to monitor before it writes.
 */
import { host } from '../host';
import { later, noop } from '../runtime';
import { emitDeviceEvent, playTurboModules } from '../turbo-modules';

// The adapter as react-native-ble-plx reaches it, and the radio of the one Ledger nearby.

/** The Ledger's answer to one request. */
type Exchange = (request: Uint8Array) => Promise<ArrayLike<number>>;

const SERVICE = '13d63400-2c97-0004-0000-4c6564676572';
const NOTIFY = '13d63400-2c97-0004-0001-4c6564676572';
const WRITE = '13d63400-2c97-0004-0002-4c6564676572';

const device = { id: 'DE:F1:50:00:00:01', name: 'Nano X', mtu: 156, serviceUUIDs: [SERVICE] };
const characteristics = [
  { id: 1, uuid: NOTIFY, isNotifiable: true },
  { id: 2, uuid: WRITE, isWritableWithResponse: true },
];

let exchange: Exchange | undefined;
let isConnected = false;
/** Of the subscription to what the Ledger says. */
let monitorId = '';

/** Puts a Ledger near the phone. */
export function bringLedger(answer: Exchange) {
  exchange = answer;
}

/**
 * The payload is an array that begins with null, since the package expects an error in that place.
 */
const tell = (name: string, ...event: unknown[]) => host.post(() => emitDeviceEvent(name, [null, ...event]));

function connect(connected: boolean) {
  // Only a change from connected to disconnected is announced; cancelling once more says nothing.
  if (isConnected && !connected) tell('DisconnectionEvent', device);
  isConnected = connected;
  return device;
}

// Messages go in frames: a kind, an index, the message's length in the first of them, then a part of the message.

const ASK_FRAME_SIZE = 8;
const MESSAGE = 5;
const FRAME_SIZE = 153;

let received: number[] = [];

function send(frame: number[]) {
  const value = host.btoa(String.fromCharCode(...frame));
  tell('ReadEvent', { ...characteristics[0], value }, monitorId);
}

function sendMessage(message: ArrayLike<number>) {
  // The length leads, high byte first. For 300 bytes it is 1, 44, and the 302 bytes leave in
  // frames that carry 150, 150 and 2, each after three bytes of kind and index.
  const rest = [message.length >> 8, message.length & 0xff, ...Array.from(message)];
  for (let index = 0; rest.length > 0; index++) {
    send([MESSAGE, index >> 8, index & 0xff, ...rest.splice(0, FRAME_SIZE - 3)]);
  }
}

function receive([kind, high, low, ...part]: number[]) {
  if (kind === ASK_FRAME_SIZE) return send([ASK_FRAME_SIZE, 0, 0, 0, 1, FRAME_SIZE]);
  // Index 0 starts a new message and drops what was left of an older one. Other frames are
  // appended as they come, so they must come in order.
  received = high + low === 0 ? part : [...received, ...part];
  const [lengthHigh, lengthLow, ...message] = received;
  if (message.length < lengthHigh * 256 + lengthLow) return;
  exchange?.(Uint8Array.from(message)).then(host.guarded(sendMessage), host.fault);
}

playTurboModules({
  BlePlx: {
    StateChangeEvent: 'StateChangeEvent',
    ScanEvent: 'ScanEvent',
    ReadEvent: 'ReadEvent',
    DisconnectionEvent: 'DisconnectionEvent',
    state: () => later(() => 'PoweredOn'),
    devices: () => later(() => []),
    connectedDevices: () => later(() => (isConnected ? [device] : [])),
    // The device is reported once, when the scan starts. A Ledger brought later is found only by a
    // new scan.
    startDeviceScan: () => later(() => exchange && tell('ScanEvent', device)),
    stopDeviceScan: () => later(noop),
    isDeviceConnected: () => later(() => isConnected),
    connectToDevice: () => later(() => connect(true)),
    cancelDeviceConnection: () => later(() => connect(false)),
    discoverAllServicesAndCharacteristicsForDevice: () => later(() => device),
    characteristicsForDevice: () => later(() => characteristics),
    monitorCharacteristic(_characteristic: number, id: string) {
      monitorId = id;
      // It never settles, because what the Ledger says comes as events.
      return new Promise(noop);
    },
    writeCharacteristic: (_characteristic: number, value: string) =>
      later(() => receive([...host.atob(value)].map((character) => character.charCodeAt(0)))),
  },
  PermissionsAndroid: {
    checkPermission: () => later(() => false),
    requestMultiplePermissions: (names: string[]) =>
      later(() => Object.fromEntries(names.map((name) => [name, 'granted']))),
  },
});
