import { createHash } from 'node:crypto';
import { Address } from '@ton/core';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import type { SandboxChain } from '../../chain';
import { faucetAddress } from '../../chain/faucet';
import { addressText, read } from '../../http/input';
import { RequestError } from '../../http/RequestError';
import { seal } from '../../http/secret';
import type { NetworkName } from '../../network';
import { escapeHtml, page } from './layout';

/** Shared with the one provider that wants its links signed; the boot reply hands it to the app. */
export function providerSecret(): string {
  // The link check calls this again, so both calls must yield the same hex text.
  return seal('payment provider', 'secret').toString('hex');
}

const linkSchema = v.object({
  address: addressText,
  from: v.string(),
  to: v.string(),
  purchase: v.string(),
  signature: v.optional(v.string()),
});

const signedProviders = ['mercuryo', 'mercuryo_sell'];

const SALE_LIFETIME_SEC = 600;

/** Three ways to ask for the same transfer. The exchange's account wants a memo, which its link leaves out. */
function saleLinks(now: number): string {
  // The amount is in nanotons: 1000000000 is 1 TON.
  const link = (name: string, recipient: string, query = '') =>
    `<a class="button" href="ton://transfer/${recipient}?amount=1000000000${query}">${name}</a>`;
  return [
    link('Send 1 TON', faucetAddress.toString(), '&text=Sale'),
    link('Send 1 TON within ten minutes', faucetAddress.toString(), `&exp=${now + SALE_LIFETIME_SEC}`),
    link('Send 1 TON to an exchange', 'exchange.ton'),
  ].join('\n');
}

/** A provider's page: buying brings TON at once, selling asks for a transfer. */
export function registerPayments(
  app: FastifyInstance,
  chains: Readonly<Record<NetworkName, SandboxChain>>,
): void {
  app.get<{ Params: { provider: string }; Querystring: Record<string, string> }>(
    '/pay/:provider',
    (request, reply) => {
      const { provider } = request.params;
      const { address, from, to, purchase, signature } = read(linkSchema, request.query);
      // The address as the link wrote it, not as parsed: the signature covers this exact text, and
      // the friendly form carries the testnet flag.
      const written = request.query.address ?? '';
      if (signedProviders.includes(provider)) {
        const expected = createHash('sha512')
          .update(written + providerSecret())
          .digest('hex');
        // The digest is lowercase hex, so a signature in capitals passes as well; a missing one is
        // undefined and fails.
        if (signature?.toLowerCase() !== expected) throw new RequestError(403, 'Wrong signature');
      }
      // A raw address has no testnet flag and counts as mainnet.
      const network =
        Address.isFriendly(written) && Address.parseFriendly(written).isTestOnly ? 'testnet' : 'mainnet';
      const selling = provider.endsWith('_sell');
      const token = to === 'USDT' ? 'USDT' : 'TON';
      // The expiry counts from the chain's own clock, which may differ from the machine's.
      const action = selling ? saleLinks(chains[network].now()) : `<button id="buy">Buy 10 ${token}</button>`;
      const body = `<p>${escapeHtml(from)} → ${escapeHtml(to)}</p>
<output>${escapeHtml(written)}</output>
${action}
<a class="button secondary" href="#endsession">Leave</a>`;
      const order = JSON.stringify({
        address: address.toRawString(),
        amount: '10',
        token,
        comment: 'Purchase',
        network,
      });
      const done = JSON.stringify(`/pay/done?purchase=${encodeURIComponent(purchase)}`);
      // The order is stringified a second time here, to become a string literal that holds the
      // JSON body. A selling page has no #buy button, hence the optional call.
      const script = `document.querySelector('#buy')?.addEventListener('click', async () => {
  const headers = { 'content-type': 'application/json' };
  await fetch('/localnet/fund', { method: 'POST', headers, body: ${JSON.stringify(order)} });
  location.href = ${done};
});`;
      return reply.type('text/html').send(page(selling ? 'Sell TON' : 'Buy TON', body, script));
    },
  );

  app.get('/pay/done', (_request, reply) =>
    reply.type('text/html').send(page('Thank you', '<p>The money is on its way.</p>')),
  );
}
