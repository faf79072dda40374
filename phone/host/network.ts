import WebSocket from 'ws';
import { indexerOrigin } from '../../localnet/http/origin';
import type { Platform } from './types';

/** The one host that a release knows by itself; its reply names all the others. */
const BOOT_SERVICE = 'https://boot.verdane.example';
/** Nothing can listen on port 0, so the app meets the same failure as with a host that is down. */
const DEAD_END = 'http://127.0.0.1:0';

export interface Reply {
  status: number;
  statusText: string;
  /** A list of pairs, as JSON. */
  headers: string;
  readText(): Promise<string>;
  /** Hands over the body as it comes. `onEnd` gets what went wrong, if anything did. */
  stream(onData: (bytes: Uint8Array) => void, onEnd: (failure?: string) => void): Promise<void>;
  cancel(): void;
}

export type Network = ReturnType<typeof createNetwork>;

/** The phone's network: the local one, and nothing else. */
export function createNetwork(localnet: string, platform: Platform) {
  const sockets = new Set<WebSocket>();
  const requests = new Set<AbortController>();
  const hosts = [localnet, indexerOrigin(localnet)].map((origin) => new URL(origin).host);

  function route(url: string): string {
    const routed = url.replace(BOOT_SERVICE, localnet);
    if (hosts.includes(new URL(routed).host)) return routed;
    console.warn(`  not sent, since it isn't for the local network: ${url}`);
    return DEAD_END;
  }

  return {
    async request(url: string, init: RequestInit): Promise<Reply> {
      const request = new AbortController();
      requests.add(request);
      const reply = await fetch(route(url), { ...init, signal: request.signal });
      const { status, statusText } = reply;
      return {
        status,
        statusText,
        headers: JSON.stringify([...reply.headers]),
        async readText() {
          const chunks: Uint8Array[] = [];
          try {
            for await (const bytes of reply.body ?? []) chunks.push(bytes);
          } catch (error) {
            // Android's client takes what has come for the whole reply.
            if (platform !== 'android') throw error;
          }
          return Buffer.concat(chunks).toString();
        },
        async stream(onData, onEnd) {
          try {
            for await (const bytes of reply.body ?? []) onData(bytes);
            onEnd();
          } catch (error) {
            onEnd(String(error));
          }
        },
        cancel: () => request.abort(),
      };
    },
    openSocket(url: string): WebSocket {
      const socket = new WebSocket(route(url));
      sockets.add(socket);
      return socket;
    },
    disconnect() {
      for (const socket of sockets) socket.terminate();
      for (const request of requests) request.abort();
    },
  };
}
