/*
 * Plays fetch and WebSocket on top of the host's network. The app makes a response, hands it to a
 * request, and start puts the host's reply into it; status, headers and body are read from there
 * afterwards. Sockets are kept by the id that the app chose, and what they report goes out as
 * device events.
 */
import type { Reply } from '../../host/network';
import { playExpoModules, SharedObject } from '../expo-modules';
import { host } from '../host';
import { later } from '../runtime';
import { emitDeviceEvent, playTurboModules } from '../turbo-modules';

// Whether there is a network, and the native halves of `fetch` and `WebSocket`.

class NativeResponse extends SharedObject {
  reply?: Reply;
  get status() {
    return this.reply?.status;
  }
  get statusText() {
    return this.reply?.statusText;
  }
  get _rawHeaders() {
    return JSON.parse(this.reply?.headers ?? '[]');
  }
  text() {
    // The promise and its error are made anew here, so that the app gets objects of its own
    // context.
    return new Promise<string>((resolve, reject) => {
      const fail = ({ message }: Error) => reject(new Error(message));
      this.reply?.readText().then(host.guarded(resolve), host.guarded(fail));
    });
  }
  startStreaming() {
    // The stream ends with one of two events, depending on whether there is a failure message.
    const end = (failure?: string) => this.emit(failure ? 'didFailWithError' : 'didComplete', failure);
    void this.reply?.stream(
      host.guarded((bytes) => this.emit('didReceiveResponseData', Uint8Array.from(bytes))),
      host.guarded(end),
    );
    // Null means that no body is returned here; the bytes follow as events.
    return later(() => null);
  }
  cancelStreaming() {
    this.reply?.cancel();
  }
}

interface RequestOptions {
  method: string;
  headers: [string, string][];
}

class NativeRequest extends SharedObject {
  constructor(private response: NativeResponse) {
    super();
  }
  start(url: string, { method, headers }: RequestOptions, body: string | null) {
    return new Promise<void>((resolve, reject) => {
      // Before start, cancel does nothing. During the request it rejects the promise; once the
      // reply is there, the rejection has no effect and only the reply is cancelled.
      this.cancel = () => {
        reject(new Error('Cancelled'));
        this.response.reply?.cancel();
      };
      const succeed = (reply: Reply) => resolve(void Object.assign(this.response, { reply }));
      const fail = ({ message }: Error) => reject(new Error(message));
      host.network.request(url, { method, headers, body }).then(host.guarded(succeed), host.guarded(fail));
    });
  }
  cancel() {}
}

playExpoModules({
  ExpoFetchModule: { NativeRequest, NativeResponse },
  ExpoNetwork: { getNetworkStateAsync: () => later(() => ({ isConnected: true })) },
});

const sockets = new Map<number, ReturnType<typeof host.network.openSocket>>();

playTurboModules({
  WebSocketModule: {
    connect(url: string, _protocols: unknown, _options: unknown, id: number) {
      // The id goes into each event, since the app's sockets all listen to the same event names.
      const tell = host.guarded((name: string, event: object) => emitDeviceEvent(name, { id, ...event }));
      const socket = host.network.openSocket(url);
      socket.on('open', () => tell('websocketOpen', { protocol: '' }));
      socket.on('message', (data) => tell('websocketMessage', { type: 'text', data: String(data) }));
      socket.on('close', (code) => tell('websocketClosed', { code, reason: '' }));
      socket.on('error', ({ message }) => tell('websocketFailed', { message }));
      sockets.set(id, socket);
    },
    send: (text: string, id: number) => sockets.get(id)?.send(text),
    close: (_code: number, _reason: string, id: number) => sockets.get(id)?.close(),
  },
});
