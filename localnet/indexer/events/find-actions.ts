import { operationOf } from '../ledger/bodies';
import { operations } from '../ledger/operations';
import { isRequest, type Step } from '../ledger/steps';
import type { Sources } from '../sources';
import type { Action, Recogniser } from './action';
import { contractCall } from './contract-call';
import { contractDeploy } from './contract-deploy';
import { domainRenewal } from './domain-renewal';
import { jettonMint } from './jetton-mint';
import { jettonTransfer } from './jetton-transfer';
import { auctionBid, jettonSwap, nftPurchase } from './market-actions';
import { nftArrival, nftTransfer } from './nft-transfer';
import { liquidWithdrawal, stakeOrder, stakePayout } from './staking-actions';
import { subscribe, unsubscribe } from './subscription-actions';
import { tonTransfer } from './ton-transfer';

/** In this order: the first that knows a message explains it. */
const recognisers: readonly Recogniser[] = [
  jettonSwap,
  liquidWithdrawal,
  jettonTransfer,
  jettonMint,
  nftTransfer,
  nftPurchase,
  nftArrival,
  auctionBid,
  domainRenewal,
  stakeOrder,
  stakePayout,
  subscribe,
  unsubscribe,
  tonTransfer,
];

/** Excesses, and a plugin's request for its payment: their value is gas, not a transfer. */
function carriesOnlyGas({ body }: Step): boolean {
  const operation = operationOf(body);
  return operation === operations.excesses || operation === operations.pluginRequest;
}

/** What the messages of a trace amount to, in the order in which they were sent. */
export async function findActions(root: Step, sources: Sources): Promise<Action[]> {
  const actions: Action[] = [];
  const covered = new Set<Step>();

  const explain = async (step: Step, rules: readonly Recogniser[]) => {
    for (const recognise of rules) {
      const finding = await recognise(step, sources);
      if (!finding) continue;
      actions.push(finding.action);
      if (finding.refund) actions.push(finding.refund);
      for (const carrier of finding.covers) covered.add(carrier);
      return;
    }
  };

  const visit = async (step: Step, requested: boolean) => {
    if (!covered.has(step) && !step.bounced && !carriesOnlyGas(step)) {
      // What contracts ask of each other is how they fulfil the request, not a thing of its own.
      if (!isRequest(step)) await explain(step, requested ? [...recognisers, contractCall] : recognisers);
      if (requested) await explain(step, [contractDeploy]);
    }
    for (const child of step.children) await visit(child, isRequest(step));
  };

  await visit(root, true);
  return actions;
}
