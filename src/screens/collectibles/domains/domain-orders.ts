/*
 * Builds what is sent to a domain's item, each with a fixed amount attached: a renewal as a raw
 * message whose payload is a base64 string, and a change of link as a contract call that takes the
 * body as it was built.
 */
import { asNanoAmount } from '@/utils/amounts/amount';
import { createDomainLinkBody, createDomainRenewalBody } from '@/wallet/contracts/domain-bodies';
import type { ContractCall } from '@/wallet/send/contract-call';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';

/** 0.02 TON. */
export const RENEWAL_AMOUNT = 20_000_000n;
/** 0.05 TON. */
const LINK_AMOUNT = 50_000_000n;

export const createRenewalMessage = (domainAddress: string): SignRawMessage => ({
  address: domainAddress,
  amount: asNanoAmount(RENEWAL_AMOUNT),
  payload: createDomainRenewalBody().toBoc().toString('base64'),
});

/** Without a wallet, the domain leads nowhere. */
export const createLinkCall = (domainAddress: string, walletAddress?: string): ContractCall => ({
  address: domainAddress,
  amount: LINK_AMOUNT,
  body: createDomainLinkBody(walletAddress),
});
