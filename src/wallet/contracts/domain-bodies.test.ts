/*
 * Has the Ledger library read back the orders to link, unlink and renew a domain, which are all
 * changes of a DNS record.
 */
import { Address } from '@ton/core';
import { parseMessage } from '@ton-community/ton-ledger';
import '../testing/ton-equality';
import { createDomainLinkBody, createDomainRenewalBody } from './domain-bodies';

const wallet = new Address(0, Buffer.alloc(32, 2));

// A Ledger shows its owner what it reads here.
test.each([
  ['links', createDomainLinkBody(wallet.toRawString()), 'wallet', { address: wallet, capabilities: null }],
  ['unlinks', createDomainLinkBody(), 'wallet', null],
  ['only renews', createDomainRenewalBody(), 'unknown', null],
])('an order that %s a domain', (_, body, type, value) => {
  // A renewal reads as 'unknown' because its key is 0 and not the hash of "wallet".
  expect(parseMessage(body, { disallowModification: true })).toMatchObject({
    type: 'change-dns-record',
    record: { type, value },
  });
});
