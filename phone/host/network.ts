import WebSocket from 'ws';

/** The one host that a release knows by itself; its reply names all the others. */
const BOOT_SERVICE = 'https://boot.verdane.example';
/** Nothing can listen on port 0, so the app meets the same failure as with a host that is down. */
const DEAD_END = 'http://127.0.0.1:0';

export interface Reply {
  status: number;
  statusText: string;
  /** A list of pairs, as JSON. */
  headers: string;
  text: string;
}

export type Network = ReturnType<typeof createNetwork>;

/** The phone's network: the local one, and nothing else. */
export function createNetwork(localnet: string) {
  const sockets = new Set<WebSocket>();

  function route(url: string): string {
    const routed = url.replace(BOOT_SERVICE, localnet);
    if (new URL(routed).host === new URL(localnet).host) return routed;
    console.warn(`  not sent, since it isn't for the local network: ${url}`);
    return DEAD_END;
  }

  return {
    async request(url: string, init: RequestInit): Promise<Reply> {
      const reply = await fetch(route(url), init);
      const { status, statusText } = reply;
      return { status, statusText, headers: JSON.stringify([...reply.headers]), text: await reply.text() };
    },
    openSocket(url: string): WebSocket {
      const socket = new WebSocket(route(url));
      sockets.add(socket);
      return socket;
    },
    disconnect() {
      for (const socket of sockets) socket.terminate();
    },
  };
}
