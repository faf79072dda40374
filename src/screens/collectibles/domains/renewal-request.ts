/*
 * Builds the message that renews a domain: it goes to the domain's own address, with a fixed
 * amount and a base64 body.
 */
import { asNanoAmount } from '@/utils/amounts/amount';
import { createDomainRenewalBody } from '@/wallet/contracts/domain-bodies';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';

/** 0.02 TON. */
const RENEWAL_AMOUNT = asNanoAmount(20_000_000);

export const createRenewalMessage = (domainAddress: string): SignRawMessage => ({
  address: domainAddress,
  amount: RENEWAL_AMOUNT,
  payload: createDomainRenewalBody().toBoc().toString('base64'),
});
