import type { NanoAmount } from '@/utils/amounts/amount';

export interface SendRecipient {
  /** In the form in which it was given or resolved: the form decides the bounce flag. */
  address: string;
  blockchain: 'ton' | 'tron';
  /** A favourite's name. */
  name?: string;
  /** The DNS name that the address was resolved from. */
  domain?: string;
}

/** What the indexer knows of the recipient. Until that has arrived, a suggestion's `name` alone stands in. */
export interface RecipientAccountInfo {
  name?: string;
  /** Raw. */
  address?: string;
  /** In hex; absent for an account that has none. */
  publicKey?: string;
  /** The account is an exchange's, which loses a deposit without a comment. */
  memoRequired?: boolean;
  balance?: NanoAmount;
  lastActivity?: number;
  getMethods?: string[];
  status?: string;
  isScam?: boolean;
  interfaces?: string[];
  icon?: string;
}

export enum SuggestedAddressType {
  RECENT = 'RECENT',
  FAVORITE = 'FAVORITE',
  /** Another wallet of the user. */
  W5 = 'W5',
}

export interface SuggestedAddress {
  type: SuggestedAddressType;
  address: string;
  name?: string;
  /** A favourite's domain, unless that points to no wallet any more. */
  domain?: string;
  /** The name looks like a domain, but isn't known to be the address's, which is shown before it. */
  isNameDoubtful?: boolean;
  /** The domain was looked up since the app started. */
  domainUpdated?: boolean;
  /** Of a recent transfer, in Unix seconds. */
  timestamp?: number;
}
