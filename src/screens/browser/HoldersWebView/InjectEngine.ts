/*
 * Answers the calls that a page makes by name. The engine looks up the handler and turns whatever
 * happens into a result object, so handlers may simply throw. The cards engine registers two
 * methods, both behind a network check, and its transfer goes through the user's confirmation
 * before the page gets its answer.
 */
import * as v from 'valibot';
import type { Open } from '@/navigation/open-requests';
import { openSignRawModal } from '@/shared/signing/openSignRawModal';
import { mayHaveSent } from '@/wallet/send/errors';
import { signRawMessage } from '@/wallet/transactions/sign-raw';
import type { InjectResult } from './page-objects';

type Handler = (args: unknown) => Promise<unknown>;

/** The methods that a page may call. */
export class InjectEngine {
  private readonly handlers = new Map<string, Handler>();

  registerMethod(name: string, handler: Handler): void {
    // Without this a second registration would silently replace the first.
    if (this.handlers.has(name)) throw new Error(`Method ${name} already exist`);
    this.handlers.set(name, handler);
  }

  /** Never rejects. */
  async execute({ name, args }: { name: string; args?: unknown }): Promise<InjectResult> {
    const handler = this.handlers.get(name);
    if (!handler) return { type: 'error', message: 'Invalid method name' };
    try {
      // The `await` has to stay inside the `try`: returning the bare promise in the result would
      // let a rejection slip past the `catch`.
      return { type: 'ok', data: await handler(args) };
    } catch (error) {
      const message = error instanceof Error && error.message ? error.message : 'Unknown error';
      return { type: 'error', message };
    }
  }
}

/**
 * The page says `to` and `value` where a raw message says `address` and `amount`. The other
 * entries keep their names and their checks.
 */
const { address, amount, ...attachments } = signRawMessage.entries;
const transfer = v.object({ to: address, value: amount, ...attachments });

/** Resolves with the signed message once it was sent. The user stays with the page, which waits for the answer. */
const send = (args: unknown, open: Open | null) =>
  new Promise<string>((resolve, reject) => {
    // An error after which the transfer may have gone out is passed on as it is. Calling it
    // declined could lead to paying twice.
    const decline = (failure?: unknown) =>
      reject(mayHaveSent(failure) ? failure : new Error('The transaction was declined'));
    const { success, output } = v.safeParse(transfer, args);
    if (!success) return reject(new Error('Invalid transaction'));
    if (!open) return decline();
    const { to, value, ...rest } = output;
    // The promise settles once, so whichever callback comes first counts. If the modal reports the
    // request as not valid, the page still gets an answer.
    openSignRawModal(
      { messages: [{ address: to, amount: value, ...rest }] },
      {},
      resolve,
      decline,
      open,
      false,
    ).then((isValid) => isValid || decline(), reject);
  });

/** What the cards app may ask of a wallet on this network. `getOpen` is null while something lies over its page. */
export function createCardsEngine(isTestnet: boolean, getOpen: () => Open | null): InjectEngine {
  const network = isTestnet ? 'testnet' : 'mainnet';
  const onNetwork =
    (handler: Handler): Handler =>
    async (args) => {
      // Only `network` is checked and further fields are let through. On mainnet, a call with
      // 'testnet' or with no network at all fails before its handler runs.
      if (!v.is(v.object({ network: v.literal(network) }), args)) throw new Error('Invalid network');
      return handler(args);
    };

  const engine = new InjectEngine();
  engine.registerMethod(
    'tx',
    onNetwork((args) => send(args, getOpen())),
  );
  // A call on the right network is told that signing is not supported, which differs from the
  // answer for an unknown method.
  engine.registerMethod(
    'sign',
    onNetwork(async () => {
      throw new Error('Signing is not supported');
    }),
  );
  return engine;
}
