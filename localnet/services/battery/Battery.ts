import type { Address } from '@ton/core';
import type { SandboxChain } from '../../chain';
import { RequestError } from '../../http/RequestError';
import { type Consequences, foresee, type Indexer } from '../../indexer';
import type { IncomingPayment } from '../incoming-payment';
import { ServiceWallet } from '../ServiceWallet';
import { BatteryAccounts } from './accounts';
import { priceOf, type RechargeMethods, worthOf } from './methods';
import { withBonus } from './promo-codes';
import { readRechargeOrder } from './recharge-payload';
import { type Quote, Relay, trialMoney } from './relay';
import { asExternal, readRequest, type WalletRequest } from './request';
import { Traces } from './Traces';
import { readTokenTransfer } from './token-transfer';

/** Prices move between the quote and the payment, so a commission is asked for with this many percent on top. */
const COMMISSION_MARGIN = 10n;

interface Offer extends Quote {
  request: WalletRequest;
  /** The request itself brings tokens that are worth its cost. */
  paidInTokens: boolean;
  /** The service would pay for this. */
  allowed: boolean;
}

/** Pays the fees of wallets that charged their battery before, or that pay in tokens. */
export class Battery {
  readonly accounts: BatteryAccounts;
  private readonly traces: Traces;
  private readonly relay: Relay;
  private readonly fund: ServiceWallet;
  private readonly running = new Map<string, string>();

  constructor(
    chain: SandboxChain,
    private readonly indexer: Indexer,
    readonly methods: RechargeMethods,
  ) {
    this.accounts = new BatteryAccounts(indexer.wallets);
    this.traces = new Traces(chain);
    this.relay = new Relay(chain, indexer.wallets, this.traces);
    this.fund = new ServiceWallet(chain, 'batteryFund');
    this.fund.onPayment('A recharge', (payment) => this.takePayment(payment));
  }

  /** Where transfers send the excess of the gas that the relay lent them. */
  get excessAccount(): Address {
    return this.relay.address;
  }

  get fundReceiver(): Address {
    return this.fund.address;
  }

  /** Requests that the relay has paid for and that the chain still works on. */
  pendingOf(owner: Address): string[] {
    const wanted = owner.toRawString();
    return [...this.running].filter(([, wallet]) => wallet === wanted).map(([trace]) => trace);
  }

  async foresee(boc: string, owner: Address): Promise<{ consequences: Consequences; offer: Offer }> {
    const offer = await this.offer(boc, owner, true);
    const { wallet } = offer.request;
    const { balance } = await this.indexer.chain.account(wallet);
    const balances = new Map([[wallet.toRawString(), balance + offer.value + trialMoney]]);
    return { offer, consequences: await foresee(asExternal(offer.request), this.indexer, balances) };
  }

  /** What the request costs in a token, in the token's smallest units. */
  async commission(boc: string, jetton: Address): Promise<bigint> {
    const method = await this.methods.find(jetton);
    if (!method) throw new RequestError(400, 'The relay does not take this token');
    const { cost } = await this.relay.quote(readRequest(boc));
    return priceOf((cost * (100n + COMMISSION_MARGIN)) / 100n, method);
  }

  async send(boc: string, owner: Address): Promise<void> {
    const { request, ...offer } = await this.offer(boc, owner);
    if (!offer.supported) throw new RequestError(400, 'The battery pays for tokens and collectibles only');
    if (!offer.allowed) throw new RequestError(402, 'Not enough charge');

    const giveBack = offer.paidInTokens ? undefined : await this.accounts.charge(owner, offer.cost);
    try {
      const trace = await this.relay.pay(request, offer);
      this.running.set(trace, owner.toRawString());
      void this.traces.end(trace).then(() => this.running.delete(trace));
    } catch (error) {
      giveBack?.();
      throw error;
    }
  }

  private async offer(boc: string, owner: Address, isEstimate = false): Promise<Offer> {
    const request = readRequest(boc);
    const quote = await this.relay.quote(request, isEstimate);
    const { balance } = await this.accounts.of(owner);
    const paidInTokens = (await this.tokensFor(this.excessAccount, request)) >= quote.cost;
    const recharge = await this.tokensFor(this.fundReceiver, request);
    const allowed = quote.supported && (paidInTokens || balance + recharge >= quote.cost);
    return { ...quote, request, paidInTokens, allowed };
  }

  /** What the tokens are worth, in nano TON, that a request sends to one of the service's wallets. */
  private async tokensFor(receiver: Address, { messages }: WalletRequest): Promise<bigint> {
    let worth = 0n;
    for (const { info, body } of messages) {
      const transfer = readTokenTransfer(body);
      if (info.type !== 'internal' || !transfer?.amount || !transfer.to.equals(receiver)) continue;
      worth += await this.worthIn(info.dest, transfer.amount);
    }
    return worth;
  }

  private async worthIn(jettonWallet: Address, amount: bigint): Promise<bigint> {
    const wallet = await this.indexer.jettons.wallet(jettonWallet);
    const method = wallet && (await this.methods.find(wallet.master));
    return method ? worthOf(amount, method) : 0n;
  }

  private async takePayment({ from, jettonWallet, amount, payload }: IncomingPayment): Promise<void> {
    const { recipient = from, promo } = readRechargeOrder(payload);
    const nano = jettonWallet ? await this.worthIn(jettonWallet, amount) : amount;
    if (nano > 0n) await this.accounts.credit(recipient, withBonus(nano, promo), 'Recharge');
  }
}
