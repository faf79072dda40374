/*
 * Remembers, in memory, which devices want pushes about which accounts, and hands messages to the
 * event streams those devices hold open. Subscribing clears matching entries before adding new
 * ones, so a repeat replaces instead of piling up. A posted message goes from account to tokens
 * through both lists, then from tokens to the streams opened under them. Wallet and app
 * registrations are kept apart because they are forgotten by different keys.
 */
import type { Address } from '@ton/core';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { openEventStream, type StreamEvent } from '../http/event-stream';
import { addressText, read } from '../http/input';
import { RequestError } from '../http/RequestError';
import { read as readToken } from '../http/tokens';

const accountsSchema = v.array(v.object({ address: addressText }));
const subscribeSchema = v.object({
  locale: v.string(),
  device: v.string(),
  accounts: accountsSchema,
  token: v.pipe(v.string(), v.nonEmpty()),
});
const unsubscribeSchema = v.object({ device: v.string(), accounts: v.optional(accountsSchema) });
const appSchema = v.object({ app_url: v.string(), account: addressText, firebase_token: v.string() });
const appSubscribeSchema = v.object({
  ...appSchema.entries,
  session_id: v.optional(v.string()),
  commercial: v.boolean(),
  silent: v.boolean(),
});
const pushSchema = v.object({ account: addressText, data: v.record(v.string(), v.string()) });

interface Registration {
  device: string;
  token: string;
  account: string;
}

interface AppRegistration {
  token: string;
  account: string;
  appUrl: string;
  commercial: boolean;
  silent: boolean;
}

/** Devices and the wallets and apps that they want to hear of. One service for both networks. */
export class Pushes {
  /**
   * Forgetting replaces this array instead of changing it, so handlers must read the field anew on
   * each request and not hold on to the array.
   */
  private registrations: Registration[] = [];
  private appRegistrations: AppRegistration[] = [];
  /**
   * Keyed by the send function, not by the token, so that several streams may share a token and
   * each can be removed alone.
   */
  private readonly devices = new Map<(event: StreamEvent) => void, string>();

  registerNetwork(app: FastifyInstance, onWallet: (address: Address) => void): void {
    app.post('/v1/internal/pushes/plain/subscribe', (request) => {
      const { device, token, accounts } = read(subscribeSchema, request.body);
      // Must come before the loop: a device that returns with a new token would otherwise keep its
      // old entry for the same account too.
      this.forget(device, accounts);
      for (const { address } of accounts) {
        this.registrations.push({ device, token, account: address.toRawString() });
        onWallet(address);
      }
      return {};
    });

    app.post('/unsubscribe', (request) => {
      const { device, accounts } = read(unsubscribeSchema, request.body);
      this.forget(device, accounts);
      return {};
    });

    app.post('/v1/internal/pushes/tonconnect', (request) => {
      requireToken(request.headers['x-tonconnect-auth']);
      const entry = read(appSubscribeSchema, request.body);
      // Clears the entry with the same app, token and account, so a repeated call can change the
      // commercial and silent flags without leaving two entries.
      this.forgetApp(entry);
      this.appRegistrations.push({
        token: entry.firebase_token,
        account: entry.account.toRawString(),
        appUrl: entry.app_url,
        commercial: entry.commercial,
        silent: entry.silent,
      });
      return {};
    });

    app.delete('/v1/internal/pushes/tonconnect', (request) => {
      requireToken(request.headers['x-tonconnect-auth']);
      this.forgetApp(read(appSchema, request.query));
      return {};
    });
  }

  /** Here a device listens for its messages, and here a test or a person sends one. */
  registerControls(app: FastifyInstance): void {
    app.get('/localnet/pushes', () => ({ wallets: this.registrations, apps: this.appRegistrations }));

    app.get<{ Params: { token: string } }>('/localnet/pushes/:token', (request, reply) => {
      // The callback names `send`, which has no value until openEventStream returns, so it must
      // not run while the stream is still being opened.
      const send = openEventStream(reply, () => this.devices.delete(send));
      this.devices.set(send, request.params.token);
      return reply;
    });

    app.post('/localnet/push', (request) => {
      const { account, data } = read(pushSchema, request.body);
      const address = account.toRawString();
      // A token can occur twice here, say once for the wallet and once for an app. The loop below
      // goes over streams, so each matching stream still gets one message, and the Set counts that
      // token as 1.
      const tokens = [...this.registrations, ...this.appRegistrations]
        .filter((registration) => registration.account === address)
        .map(({ token }) => token);
      if (tokens.length === 0) throw new RequestError(404, 'No device wants to hear of this wallet');
      // The posted data is spread last, so an `account` or `sent_at` in it replaces the value set
      // here.
      const message = JSON.stringify({ account: address, sent_at: String(Date.now()), ...data });
      for (const [send, token] of this.devices) if (tokens.includes(token)) send({ data: message });
      return { devices: new Set(tokens).size };
    });
  }

  /** All wallets of the device if none is named. */
  private forget(device: string, accounts?: { address: Address }[]): void {
    // Stays undefined when no list is given, which drops all entries of the device. An empty list
    // is different: it names nothing, so nothing is dropped.
    const gone = accounts?.map(({ address }) => address.toRawString());
    this.registrations = this.registrations.filter(
      (registration) => registration.device !== device || (gone && !gone.includes(registration.account)),
    );
  }

  private forgetApp({ app_url, account, firebase_token }: v.InferOutput<typeof appSchema>): void {
    this.appRegistrations = this.appRegistrations.filter(
      (registration) =>
        registration.appUrl !== app_url ||
        registration.token !== firebase_token ||
        registration.account !== account.toRawString(),
    );
  }
}

function requireToken(token: string | string[] | undefined): void {
  if (!readToken(String(token ?? ''))) throw new RequestError(401, 'No proof token');
}
