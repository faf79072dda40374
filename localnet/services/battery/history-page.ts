/*
 * Renders one battery account's history as HTML behind a single route. The token in the query
 * names both wallet and network, so a missing owner is refused and a token of the other network is
 * redirected before any account is read.
 */
import { fromNano } from '@ton/core';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { read } from '../../http/input';
import { prefixOf } from '../../http/origin';
import { RequestError } from '../../http/RequestError';
import { read as readToken } from '../../http/tokens';
import type { NetworkName } from '../../network';
import { escapeHtml, page } from '../pages/layout';
import type { BatteryAccounts } from './accounts';

const querySchema = v.object({ token: v.string() });

/** The page of charges and fees that the app opens in its browser, with the wallet's token in the address. */
export function registerHistoryPage(
  app: FastifyInstance,
  network: NetworkName,
  accounts: BatteryAccounts,
): void {
  app.get('/battery/history', async (request, reply) => {
    const { token } = read(querySchema, request.query);
    const owner = readToken(token);
    if (!owner) throw new RequestError(401, 'No proof token');
    if (owner.network !== network) {
      return reply.redirect(`${prefixOf(owner.network)}/battery/history?token=${encodeURIComponent(token)}`);
    }
    const { balance, history } = await accounts.of(owner.address);
    // Times are UTC cut to the minute: an `at` of 0 reads "1970-01-01 00:00". Charges carry a
    // negative amount and show with their minus.
    const rows = history.map(
      ({ at, what, nano }) =>
        `<tr><td>${new Date(at).toISOString().slice(0, 16).replace('T', ' ')}</td>
<td>${escapeHtml(what)}</td><td>${fromNano(nano)} TON</td></tr>`,
    );
    // History is appended oldest first; reversing puts the newest on top, and touches only the
    // array that `map` made, not the account's.
    const list = rows.length > 0 ? `<table>${rows.reverse().join('')}</table>` : '<p>Nothing yet.</p>';
    return reply
      .type('text/html')
      .send(page('Charge history', `<p>${fromNano(balance)} TON of charge</p>${list}`));
  });
}
