import * as v from 'valibot';
import { accountReference, address, maybe } from './fields';

/** Where a domain leads; one without a wallet may lead to a site. */
export const dnsRecord = v.object({
  wallet: v.nullish(v.object({ address, account: maybe(accountReference) })),
});
export type DnsRecord = v.InferOutput<typeof dnsRecord>;
