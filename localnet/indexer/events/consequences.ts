import { Address, type Cell } from '@ton/core';
import type { ChainTransaction } from '../../chain/types';
import type { AccountReference } from '../accounts/references';
import type { JettonPreview } from '../assets/Jettons';
import { type NftDocument, nftDocument } from '../assets/nft-document';
import type { Indexer } from '../Indexer';
import { balanceChange } from '../ledger/balances';
import type { Sources } from '../sources';
import { type AccountEvent, accountEvent } from './account-event';
import type { Action } from './action';
import { ExplainedTrace } from './ExplainedTrace';
import { type TraceDocument, traceDocument } from './trace-document';

/** What a message takes out of a wallet. */
interface Risk {
  transfer_all_remaining_balance: boolean;
  ton: number;
  jettons: { quantity: string; wallet_address: AccountReference; jetton: JettonPreview }[];
  nfts: NftDocument[];
}

/** What would follow if a wallet's message were sent. */
export interface Consequences {
  event: AccountEvent;
  risk: Risk;
  trace: TraceDocument;
}

async function riskOf(
  wallet: Address,
  balance: bigint,
  { transaction }: ChainTransaction,
  actions: readonly Action[],
  sources: Sources,
): Promise<Risk> {
  const risk: Risk = { transfer_all_remaining_balance: false, ton: 0, jettons: [], nfts: [] };
  risk.transfer_all_remaining_balance = balance + balanceChange(transaction) === 0n;
  for (const { info } of transaction.outMessages.values()) {
    if (info.type === 'internal') risk.ton += Number(info.value.coins);
  }
  for (const action of actions) {
    if (action.type !== 'JettonTransfer' && action.type !== 'NftItemTransfer') continue;
    if (action.payload.sender?.address !== wallet.toRawString()) continue;
    if (action.type === 'JettonTransfer') {
      const { amount, senders_wallet, jetton } = action.payload;
      risk.jettons.push({
        quantity: amount,
        wallet_address: await sources.refer(Address.parseRaw(senders_wallet)),
        jetton,
      });
    } else {
      const item = await sources.nfts.item(Address.parseRaw(action.payload.nft));
      if (item) risk.nfts.push(await nftDocument(item, sources));
    }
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
  const balance = balances.get(wallet.toRawString()) ?? (await indexer.chain.account(wallet)).balance;
  const explained = new ExplainedTrace(trace, indexer);
  const view = { lt: Number(root.transaction.lt), timestamp: root.transaction.now };
  return {
    event: await accountEvent(explained, wallet, view, indexer),
    risk: await riskOf(wallet, balance, root, await explained.actions(), indexer),
    trace: await traceDocument(trace, indexer),
  };
}
