import type { Address } from '@ton/core';
import type { Chain, ChainTransaction, Trace } from '../chain/types';
import { type AccountReference, refer } from './accounts/references';
import { Domains } from './assets/Domains';
import { Inscriptions } from './assets/Inscriptions';
import { Jettons } from './assets/Jettons';
import { holdersOf, Nfts } from './assets/Nfts';
import { newOwnerIn } from './assets/nft-messages';
import { type AccountEvent, accountEvent } from './events/account-event';
import { ExplainedTrace } from './events/ExplainedTrace';
import { Contracts } from './ledger/contracts';
import { Follower } from './ledger/Follower';
import { type Entry, History, type Page } from './ledger/History';
import { Wallets } from './ledger/Wallets';
import type { Sources } from './sources';

interface AccountTransaction {
  accountId: string;
  txHash: string;
}

type Listener = (transaction: AccountTransaction) => void;

function topicOf(account: Address, jetton?: Address): string {
  return jetton ? `${account.toRawString()} ${jetton.toRawString()}` : account.toRawString();
}

/** Follows a chain and knows, for every account, what happened to it and what it owns. */
export class Indexer implements Sources {
  readonly contracts: Contracts;
  readonly wallets: Wallets;
  readonly jettons: Jettons;
  readonly nfts: Nfts;
  readonly domains: Domains;
  readonly inscriptions = new Inscriptions();

  private readonly follower: Follower;
  private readonly history = new History();
  private readonly traces = new Map<string, ExplainedTrace>();
  private readonly transactions = new Map<string, ChainTransaction[]>();
  private readonly listeners = new Set<Listener>();

  constructor(readonly chain: Chain) {
    this.contracts = new Contracts(chain);
    this.wallets = new Wallets(chain, this.contracts);
    this.jettons = new Jettons(this.contracts, chain.directory);
    this.nfts = new Nfts(this.contracts, chain.directory);
    this.domains = new Domains(this.contracts);
    this.follower = new Follower(chain, (transaction, trace) => this.index(transaction, trace));
  }

  /** Resolves once everything that the chain has reported so far can be found here. */
  settled(): Promise<void> {
    return this.follower.settled();
  }

  /** Seconds by which the index is behind the chain. */
  latency(): number {
    return this.follower.latency();
  }

  onAccountTransaction(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  readonly refer = (address: Address): Promise<AccountReference> =>
    refer(address, this.contracts, this.chain.directory);

  /** A page of an account's history, newest first. */
  events(account: Address, page: Page): Promise<AccountEvent[]> {
    return this.views(account, this.history.page(topicOf(account), page));
  }

  /** What happened to an account's tokens of one kind, newest first. */
  jettonEvents(account: Address, jetton: Address, page: Page): Promise<AccountEvent[]> {
    return this.views(account, this.history.page(topicOf(account, jetton), page));
  }

  /**
   * Null when the account had no part in it. Actions are known by their place in the event, so it holds
   * the same ones here as in the histories.
   */
  async event(account: Address, eventId: string): Promise<AccountEvent | null> {
    const entry = this.history.entry(topicOf(account), eventId);
    const [event = null] = entry ? await this.views(account, [entry]) : [];
    return event;
  }

  /** The account's own, oldest first. */
  transactionsOf(account: Address): readonly ChainTransaction[] {
    return this.transactions.get(account.toRawString()) ?? [];
  }

  private views(account: Address, entries: readonly Entry[]): Promise<AccountEvent[]> {
    return Promise.all(
      entries.map(({ traceId, lt, at }) => {
        const trace = this.traces.get(traceId);
        if (!trace) throw new Error(`The history names a trace that was never taken: ${traceId}`);
        return accountEvent(trace, account, { lt, timestamp: at }, this);
      }),
    );
  }

  private async index(entered: ChainTransaction, trace: Trace): Promise<void> {
    const { address, hash, transaction } = entered;
    const own = this.transactions.get(address.toRawString());
    if (own) own.push(entered);
    else this.transactions.set(address.toRawString(), [entered]);
    if (!this.traces.has(trace.id)) this.traces.set(trace.id, new ExplainedTrace(trace, this));
    const entry = { lt: Number(transaction.lt), at: transaction.now, traceId: trace.id };
    const { interfaces } = await this.contracts.at(address);
    const holding = interfaces.includes('jetton_wallet') ? await this.jettons.refresh(address) : null;
    const formerHolders = holdersOf(this.nfts.known(address));
    const item = interfaces.includes('nft_item') ? await this.nfts.refresh(address) : null;
    if (holding) this.history.add(topicOf(holding.owner, holding.master), entry);
    else if (!item) await this.wallets.remember(address);
    this.inscriptions.take(transaction);

    // Tokens and items can change hands without a message to their owner.
    const involved = [address, holding?.owner, item && newOwnerIn(transaction)].filter(
      (account) => !!account,
    );
    for (const account of involved) this.history.add(topicOf(account), entry);

    const affected = [...involved, ...formerHolders, ...holdersOf(item)];
    for (const accountId of new Set(affected.map((account) => account.toRawString()))) {
      for (const listener of this.listeners) listener({ accountId, txHash: hash });
    }
  }
}
