import { type Address, internal, type MessageRelaxed, type Transaction, toNano } from '@ton/core';
import type { SandboxChain } from '../../chain';
import type { ChainTransaction, Trace } from '../../chain/types';
import { RequestError } from '../../http/RequestError';
import { balanceChange } from '../../indexer/ledger/balances';
import { operationOf } from '../../indexer/ledger/bodies';
import { operations } from '../../indexer/ledger/operations';
import type { Wallets } from '../../indexer/ledger/Wallets';
import { ServiceWallet } from '../ServiceWallet';
import { asExternal, checkSignature, type WalletRequest } from './request';
import type { Traces } from './Traces';
import { readTokenTransfer } from './token-transfer';

export interface Quote {
  /** What the wallet needs to carry the request out without touching its own money. */
  value: bigint;
  /** What the relay is poorer by when all is done. */
  cost: bigint;
  /** False for a request that only sends the wallet's own money. */
  supported: boolean;
}

/** Enough for any request while it is tried out; what it doesn't use counts for nothing. */
export const trialMoney = toNano(1);

/** Between the trial and the real run the wallet comes to owe a little more for its storage. */
const STORAGE_MARGIN = 10_000n;

/** Pays the network fees of other wallets' requests out of a wallet of its own. */
export class Relay {
  private readonly wallet: ServiceWallet;

  constructor(
    private readonly chain: SandboxChain,
    private readonly wallets: Wallets,
    private readonly traces: Traces,
  ) {
    this.wallet = new ServiceWallet(chain, 'relay');
  }

  /** Transfers that name this address for their excess are paid for by the relay. */
  get address(): Address {
    return this.wallet.address;
  }

  /**
   * Tries the request out, signatures aside. Throws when it would fail. For an estimate, apps let the wallet itself
   * have the excess; only what they send in earnest names the relay.
   */
  async quote(request: WalletRequest, isEstimate = false): Promise<Quote> {
    const lenders = isEstimate ? [this.address, request.wallet] : [this.address];
    const lent = request.messages.reduce((sum, message) => sum + lentTo(message, lenders), 0n);
    const trial = lent + trialMoney;
    const trace = request.carried
      ? await this.chain.emulate(await this.wallet.sign(carry(request, trial)))
      : await this.emulateWith(trial, request);
    const handled = trace.transactions.find(({ address }) => address.equals(request.wallet));
    if (!handled || !wasObeyed(handled.transaction) || trace.transactions.some(bringsBack)) {
      throw new RequestError(400, 'The network would not carry this request out');
    }

    const value = lent + feesOf(handled.transaction) + STORAGE_MARGIN;
    const earned = request.carried
      ? this.changeIn(trace) + trial - value
      : this.changeIn(trace) +
        this.changeIn(await this.chain.emulate(await this.wallet.sign(topUp(request, value))));
    const returned = isEstimate ? excessesOf(trace, request.wallet) : 0n;
    return { value, cost: -earned - returned, supported: lent > 0n };
  }

  /** Resolves with the trace's identifier once the wallet's request is on its way. */
  async pay(request: WalletRequest, { value }: Quote): Promise<string> {
    await checkSignature(request, this.wallets);
    if (request.carried) return this.wallet.send(carry(request, value));
    await this.traces.end(await this.wallet.send(topUp(request, value)));
    return this.chain.send(asExternal(request));
  }

  private async emulateWith(money: bigint, request: WalletRequest): Promise<Trace> {
    const { balance } = await this.chain.account(request.wallet);
    const balances = new Map([[request.wallet.toRawString(), balance + money]]);
    return this.chain.emulate(asExternal(request), { balances });
  }

  private changeIn(trace: Trace): bigint {
    return trace.transactions
      .filter(({ address }) => address.equals(this.address))
      .reduce((sum, { transaction }) => sum + balanceChange(transaction), 0n);
  }
}

/** Money that a message takes along and that one of the lenders gets back in the end, but for the fees. */
function lentTo({ info, body }: MessageRelaxed, lenders: readonly Address[]): bigint {
  const excessTo = readTokenTransfer(body)?.excessTo;
  const returns = excessTo && lenders.some((lender) => lender.equals(excessTo));
  return info.type === 'internal' && returns ? info.value.coins : 0n;
}

function excessesOf({ transactions }: Trace, wallet: Address): bigint {
  return transactions.reduce((sum, { address, transaction: { inMessage } }) => {
    const isExcess = inMessage && operationOf(inMessage.body) === operations.excesses;
    if (!isExcess || inMessage.info.type !== 'internal' || !address.equals(wallet)) return sum;
    return sum + inMessage.info.value.coins;
  }, 0n);
}

function carry({ wallet, init, body }: WalletRequest, value: bigint): MessageRelaxed {
  return internal({ to: wallet, value, bounce: true, init, body });
}

function topUp({ wallet }: WalletRequest, value: bigint): MessageRelaxed {
  return internal({ to: wallet, value, bounce: false });
}

function feesOf({ totalFees, outMessages }: Transaction): bigint {
  return outMessages
    .values()
    .reduce((sum, { info }) => (info.type === 'internal' ? sum + info.forwardFee : sum), totalFees.coins);
}

/** A wallet may skip messages that it can't send and still report success. */
function wasObeyed({ description }: Transaction): boolean {
  if (description.type !== 'generic' || description.aborted) return false;
  return description.actionPhase?.skippedActions === 0;
}

/** Whoever refuses a message sends its money back. */
function bringsBack({ transaction: { inMessage } }: ChainTransaction): boolean {
  return inMessage?.info.type === 'internal' && inMessage.info.bounced;
}
