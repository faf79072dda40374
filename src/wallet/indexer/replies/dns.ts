import * as v from 'valibot';
import { accountReference, address, maybe, rows } from './fields';
import { nftItem } from './nfts';

/** Where a domain leads; one without a wallet may lead to a site. */
export const dnsRecord = v.object({
  wallet: v.nullish(v.object({ address, account: maybe(accountReference) })),
});
export type DnsRecord = v.InferOutput<typeof dnsRecord>;

/** The time is in seconds since 1970. */
const expiringDomain = v.object({ expiring_at: v.number(), name: v.string(), dns_item: nftItem });
export type ExpiringDomain = v.InferOutput<typeof expiringDomain>;

export const expiringDomains = v.fallback(v.object({ items: maybe(rows(expiringDomain)) }), {});
