/*
 * Listens to the messages that apps send over websockets and starts a welcome for the accounts
 * they subscribe to. Connections lead to greet, which remembers whom it has met and leaves the
 * gifts to a function from outside. The empty import only adds the websocket server to Fastify's
 * types.
 */
import type {} from '@fastify/websocket';
import type { Address } from '@ton/core';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { inBackground } from '../http/background';
import { addressText } from '../http/input';
import type { NetworkName } from '../network';

const subscriptionSchema = v.object({
  method: v.literal('subscribe_account'),
  params: v.array(addressText),
});

/** Brings gifts to each wallet once, when it first asks to be told what happens to it. */
export class Welcomes {
  private readonly greeted = new Set<string>();

  constructor(private readonly bringGifts: (owner: Address, network: NetworkName) => Promise<unknown>) {}

  greet(owner: Address, network: NetworkName): void {
    // The network is part of the key, so an address is greeted once on each.
    const key = `${network} ${owner.toRawString()}`;
    if (this.greeted.has(key)) return;
    // Noted before the gifts are brought, or a second subscription meanwhile would bring them
    // twice.
    this.greeted.add(key);
    inBackground(`Welcoming ${key}`, this.bringGifts(owner, network));
  }

  /** Reads along on the websockets where apps subscribe. */
  watch(app: FastifyInstance): void {
    app.websocketServer.on('connection', (socket, request) => {
      const network = request.url?.startsWith('/testnet/') ? 'testnet' : 'mainnet';
      socket.on('message', (frame) => {
        // Frames that aren't JSON or call another method fail the check and are passed over.
        const call = v.safeParse(v.pipe(v.string(), v.parseJson(), subscriptionSchema), String(frame));
        if (call.success) for (const owner of call.output.params) this.greet(owner, network);
      });
    });
  }
}
