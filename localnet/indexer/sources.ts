import type { Address } from '@ton/core';
import type { AccountReference } from './accounts/references';
import type { Domains } from './assets/domains';
import type { Jettons } from './assets/jettons';
import type { Nfts } from './assets/nfts';
import type { Contracts } from './ledger/contracts';

/** What is known of the chain when a trace is explained. */
export interface Sources {
  contracts: Contracts;
  jettons: Jettons;
  nfts: Nfts;
  domains: Domains;
  refer: (address: Address) => Promise<AccountReference>;
}
