/*
 * Recognises a domain renewal by three signs that must all hold: the operation, a category of
 * zero, and a destination that has a domain name. Otherwise it returns null and the next rule gets
 * its turn.
 */
import { attempt, operationOf } from '../ledger/bodies';
import { operations } from '../ledger/operations';
import type { Recogniser } from './action';
import { hasFailed } from './covering';

/** An owner changes the record of category 0, which no domain has: that only renews it. */
export const domainRenewal: Recogniser = async (step, { domains, refer }) => {
  const { source, destination, body } = step;
  if (!source || operationOf(body) !== operations.dnsChangeRecord) return null;
  // The category follows the 32-bit operation and the 64-bit query id.
  const category = attempt(() =>
    body
      .beginParse()
      .skip(32 + 64)
      .loadUintBig(256),
  );
  // The name is looked up only for category 0; any other record change ends here.
  const domain = category === 0n && (await domains.nameOf(destination));
  if (!domain) return null;
  const renewer = await refer(source);
  return {
    covers: [step],
    action: {
      type: 'DomainRenew',
      failed: hasFailed(step),
      payload: { domain, contract_address: destination.toRawString(), renewer },
      preview: { name: 'Domain Renew', description: `Renewing ${domain}`, accounts: [renewer] },
      parties: [source, destination],
    },
  };
};
