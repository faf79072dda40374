/*
 * Emulates a wallet's message and reports what would follow in three forms, all drawn from the one
 * resulting trace. The event is the account's history entry as it would appear, the risk is what
 * the wallet's own outgoing messages give away, and the trace is the full document. The wallet
 * isn't passed in: it is the account of the first transaction.
 */
import type { Address, Cell } from '@ton/core';
import type { Trace } from '../../chain/types';
import type { AccountReference } from '../accounts/references';
import type { JettonPreview } from '../assets/Jettons';
import { type NftDocument, nftDocument } from '../assets/nft-document';
import { readNftTransfer } from '../assets/nft-messages';
import type { Indexer } from '../Indexer';
import { balanceChange } from '../ledger/balances';
import { readSteps } from '../ledger/steps';
import type { Sources } from '../sources';
import { type AccountEvent, accountEvent } from './account-event';
import { ExplainedTrace } from './ExplainedTrace';
import { readJettonRequest } from './jetton-transfer';
import { type TraceDocument, traceDocument } from './trace-document';

/** What a message takes out of a wallet. */
interface Risk {
  transfer_all_remaining_balance: boolean;
  ton: bigint;
  jettons: { quantity: string; wallet_address: AccountReference; jetton: JettonPreview }[];
  nfts: NftDocument[];
}

/** What would follow if a wallet's message were sent. */
export interface Consequences {
  event: AccountEvent;
  risk: Risk;
  trace: TraceDocument;
}

/**
 * Expects the first transaction to be the wallet's, and the balance to be the one before it ran.
 */
async function riskOf(wallet: Address, balance: bigint, trace: Trace, sources: Sources): Promise<Risk> {
  const [{ transaction }] = trace.transactions;
  const risk: Risk = { transfer_all_remaining_balance: false, ton: 0n, jettons: [], nfts: [] };
  // With 10 TON before and a change of minus 10 TON the sum is 0 and the flag is set; a single
  // nanoton left behind keeps it false.
  risk.transfer_all_remaining_balance = balance + balanceChange(transaction) === 0n;
  for (const { info } of transaction.outMessages.values()) {
    // Messages to the outside world carry no coins, so only internal ones add to the sum. Fees
    // aren't part of it.
    if (info.type === 'internal') risk.ton += info.value.coins;
  }
  for (const step of readSteps(trace)?.children ?? []) {
    // Read from the messages: an action such as a swap hides the transfer that carries it out.
    const tokens = readJettonRequest(step.body);
    const jettonWallet = tokens && (await sources.jettons.wallet(step.destination));
    // An order sent to a token wallet of another owner takes nothing from this one.
    if (jettonWallet?.owner.equals(wallet) && tokens) {
      risk.jettons.push({
        quantity: String(tokens.amount),
        wallet_address: await sources.refer(jettonWallet.address),
        jetton: await sources.jettons.preview(jettonWallet.master),
      });
    }
    const item = readNftTransfer(step.body) && (await sources.nfts.item(step.destination));
    if (item) risk.nfts.push(await nftDocument(item, sources));
  }
  return risk;
}

/** Runs a wallet's message on a copy of the chain, where signatures don't count and balances can be assumed. */
export async function foresee(
  message: Cell,
  indexer: Indexer,
  balances: ReadonlyMap<string, bigint> = new Map(),
): Promise<Consequences> {
  const trace = await indexer.chain.emulate(message, { balances });
  const [root] = trace.transactions;
  if (!root) throw new Error('An emulation without transactions');
  const wallet = root.address;
  // An assumed balance wins even when it is 0n, since only a missing entry falls through to the
  // chain.
  const balance = balances.get(wallet.toRawString()) ?? (await indexer.chain.account(wallet)).balance;
  const explained = new ExplainedTrace(trace, indexer);
  const view = { lt: Number(root.transaction.lt), timestamp: root.transaction.now };
  return {
    event: await accountEvent(explained, wallet, view, indexer),
    risk: await riskOf(wallet, balance, trace, indexer),
    trace: await traceDocument(trace, indexer),
  };
}
