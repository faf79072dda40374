import { type ClientOptions, createOperation } from './client';
import { accountOperations, publicKeyOperations } from './operations/accounts';
import {
  dnsOperations,
  experimentalOperations,
  jettonOperations,
  nftOperations,
  rateOperations,
  stakingOperations,
} from './operations/assets';
import {
  blockchainOperations,
  liteserverOperations,
  statusOperations,
  tonconnectOperations,
  walletOperations,
} from './operations/chain';

/** The client of the indexer's REST API, by group and operation. Every failure is an HttpError. */
export class Skyvane {
  readonly accounts;
  readonly pubkeys;
  readonly blockchain;
  readonly wallet;
  readonly tonconnect;
  readonly dns;
  readonly nfts;
  readonly jettons;
  readonly rates;
  readonly staking;
  readonly liteserver;
  readonly status;
  readonly experimental;

  constructor(options: ClientOptions) {
    const operation = createOperation(options);
    this.accounts = accountOperations(operation);
    this.pubkeys = publicKeyOperations(operation);
    this.blockchain = blockchainOperations(operation);
    this.wallet = walletOperations(operation);
    this.tonconnect = tonconnectOperations(operation);
    this.dns = dnsOperations(operation);
    this.nfts = nftOperations(operation);
    this.jettons = jettonOperations(operation);
    this.rates = rateOperations(operation);
    this.staking = stakingOperations(operation);
    this.liteserver = liteserverOperations(operation);
    this.status = statusOperations(operation);
    this.experimental = experimentalOperations(operation);
  }
}
