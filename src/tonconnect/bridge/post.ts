import { fetchReply } from '@/utils/requests/http';
import { delay } from '@/utils/timing/delay';
import { config } from '@/wallet/config/config';
import type { SessionKeyPair } from '../connected-apps/session-keys';
import { seal } from '../session-crypto';
import { type Letter, Outbox } from './Outbox';

/** How long the bridge keeps a message for an app that isn't listening. */
const LIFETIME_SEC = 300;
const TIMEOUT_MS = 10_000;
const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 16_000;

const outbox = new Outbox();

/**
 * False when the bridge hasn't taken the message after as much waiting as it would keep it. Only the pauses between the
 * tries count: while the phone is put away nothing is tried, and the app may still wait for its answer.
 */
async function deliver(letter: Letter): Promise<boolean> {
  const { from, to, body } = letter;
  const url = `${config.get('bridgeUrl')}/message?client_id=${from}&to=${to}&ttl=${LIFETIME_SEC}`;
  // A browser would say so by itself; phones name no type, or a wrong one.
  const headers = { 'Content-Type': 'text/plain' };
  let waited = 0;

  for (let pause = FIRST_PAUSE_MS; ; pause = Math.min(2 * pause, LONGEST_PAUSE_MS)) {
    const reply = await fetchReply(url, { method: 'POST', headers, body, timeoutMs: TIMEOUT_MS }).catch(
      () => null,
    );
    const isLate = waited + pause > LIFETIME_SEC * 1000;
    if (reply?.ok || isLate) outbox.remove(letter);
    if (reply?.ok) return true;
    if (isLate) return false;
    await delay(pause);
    waited += pause;
  }
}

const write = (message: object, session: SessionKeyPair, to: string): Letter => ({
  from: session.publicKey,
  to,
  body: seal(JSON.stringify(message), session, to),
  writtenAt: Date.now(),
});

/**
 * Seals a message for an app, and posts it until the bridge has taken it: an app that hears nothing would ask for the
 * same payment again. Never rejects; false when it was tried in vain.
 */
export function post(
  message: object,
  session: SessionKeyPair,
  receiver: string,
  instead?: Letter,
): Promise<boolean> {
  const letter = write(message, session, receiver);
  outbox.add(letter, instead);
  return deliver(letter);
}

/** Has the next run of the wallet post the message, unless this one posts another `instead`. */
export function postAfterRestart(message: object, session: SessionKeyPair, receiver: string): Letter {
  const letter = write(message, session, receiver);
  outbox.add(letter);
  return letter;
}

/** Posts what earlier runs of the wallet owe to apps. */
export async function postLeftovers(): Promise<void> {
  for (const letter of await outbox.takeLeftovers()) void deliver(letter);
}
