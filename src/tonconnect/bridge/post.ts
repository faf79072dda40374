import { delay } from '@/utils/delay';
import { fetchReply } from '@/utils/http';
import { config } from '@/wallet/config/config';
import type { SessionKeyPair } from '../connected-apps/session-keys';
import { seal } from '../session-crypto';

/** How long the bridge keeps a message for an app that isn't listening. */
const LIFETIME_SEC = 300;
const TIMEOUT_MS = 10_000;
const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 16_000;

/**
 * Seals a message for an app, and posts it until the bridge has taken it: an app that hears nothing would ask for the
 * same payment again. Never rejects; false when the message's lifetime has ended.
 */
export async function post(message: object, session: SessionKeyPair, receiver: string): Promise<boolean> {
  const body = seal(JSON.stringify(message), session, receiver);
  const query = `client_id=${session.publicKey}&to=${receiver}&ttl=${LIFETIME_SEC}`;
  const url = `${config.get('bridgeUrl')}/message?${query}`;
  // A browser would say so by itself; phones name no type, or a wrong one.
  const headers = { 'Content-Type': 'text/plain' };
  const deadline = Date.now() + LIFETIME_SEC * 1000;

  for (let pause = FIRST_PAUSE_MS; ; pause = Math.min(2 * pause, LONGEST_PAUSE_MS)) {
    const reply = await fetchReply(url, { method: 'POST', headers, body, timeoutMs: TIMEOUT_MS }).catch(
      () => null,
    );
    if (reply?.ok) return true;
    if (Date.now() + pause > deadline) return false;
    await delay(pause);
  }
}
