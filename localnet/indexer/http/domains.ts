/*
 * Looks up names in two directions: from a name to the wallet it points to, and from an account to
 * those of its names that lapse within a period. Both routes use the indexer's domain registry.
 * The second starts from the items the account holds and asks the registry for the name and expiry
 * of each.
 */
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { read } from '../../http/input';
import { RequestError } from '../../http/RequestError';
import { nftDocument } from '../assets/nft-document';
import type { Indexer } from '../Indexer';
import { accountIn, wholeNumber } from './input';

const DAY_SECONDS = 86_400;

const byName = v.object({ name: v.string() });
/** In days. */
const expiringQuery = v.object({ period: v.optional(wholeNumber) });

export function registerDomains(app: FastifyInstance, indexer: Indexer): void {
  const { chain, contracts, domains, nfts, refer } = indexer;

  app.get('/v2/dns/:name/resolve', async ({ params }) => {
    const name = read(byName, params).name.toLowerCase();
    const domain = await domains.resolve(name);
    if (!domain) throw new RequestError(404, `Nobody has registered ${name}`);
    const { wallet } = domain;
    // A registered name that points to no wallet is a normal answer with empty sites; only a name
    // that nobody holds gets the 404 above.
    if (!wallet) return { sites: [] };
    const account = await refer(wallet);
    const { methods } = await contracts.at(wallet);
    return {
      wallet: {
        address: account.address,
        account,
        is_wallet: account.is_wallet,
        has_method_pubkey: methods.includes('get_public_key'),
        has_method_seqno: methods.includes('seqno'),
        names: [name],
      },
      sites: [],
    };
  });

  app.get('/v2/accounts/:id/dns/expiring', async ({ params, query }) => {
    const { period } = read(expiringQuery, query);
    // Without a period there is no upper limit. A period of 30 puts the limit 2,592,000 seconds
    // after the chain's present time.
    const end = period === undefined ? Number.POSITIVE_INFINITY : chain.now() + period * DAY_SECONDS;
    const items = [];
    for (const item of nfts.heldBy(accountIn(params))) {
      const name = await domains.nameOf(item.address);
      // Usernames don't lapse.
      const expiry = name?.endsWith('.ton') && (await domains.expiryOf(item.address));
      // An item drops out when it has no name, when its name doesn't end in ".ton" or when it has
      // no expiry. One that expires exactly at the limit stays.
      if (!name || !expiry || expiry > end) continue;
      items.push({ expiring_at: expiry, name, dns_item: await nftDocument(item, indexer) });
    }
    return { items: items.sort((one, other) => one.expiring_at - other.expiring_at) };
  });
}
