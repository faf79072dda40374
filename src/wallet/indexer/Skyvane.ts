/*
 * Gathers the operations on the indexer's REST API into one object. The constructor makes a single
 * requester from the options and hands it to every factory, so the groups share one base URL, one
 * set of base headers and one way of checking replies. Nothing is kept between calls, so they may
 * come in any order.
 */
import { type ClientOptions, createRequest } from './client';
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
  /**
   * The fields need no annotation: their types follow from the constructor's assignments, so an
   * operation added to a factory appears here by itself.
   */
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
    // Nothing is sent yet, and the option functions aren't called until a request is made.
    const request = createRequest(options);
    this.accounts = accountOperations(request);
    this.pubkeys = publicKeyOperations(request);
    this.blockchain = blockchainOperations(request);
    this.wallet = walletOperations(request);
    this.tonconnect = tonconnectOperations(request);
    this.dns = dnsOperations(request);
    this.nfts = nftOperations(request);
    this.jettons = jettonOperations(request);
    this.rates = rateOperations(request);
    this.staking = stakingOperations(request);
    this.liteserver = liteserverOperations(request);
    this.status = statusOperations(request);
    this.experimental = experimentalOperations(request);
  }
}
