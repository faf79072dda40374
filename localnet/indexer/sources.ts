import type { Address } from '@ton/core';
import type { AccountReference } from './accounts/references';
import type { Domains } from './assets/Domains';
import type { Jettons } from './assets/Jettons';
import type { Nfts } from './assets/Nfts';
import type { Contracts } from './ledger/contracts';

/** What is known of the chain when a trace is explained. */
export interface Sources {
  contracts: Contracts;
  jettons: Jettons;
  nfts: Nfts;
  domains: Domains;
  refer: (address: Address) => Promise<AccountReference>;
}
