import { operationOf } from '../ledger/bodies';
import { operations } from '../ledger/operations';
import { isRequest, type Step } from '../ledger/steps';
import type { Sources } from '../sources';
import type { Action, Recogniser } from './action';
import { contractDeploy } from './contract-deploy';
import { jettonMint } from './jetton-mint';
import { jettonTransfer } from './jetton-transfer';
import { nftArrival, nftTransfer } from './nft-transfer';
import { tonTransfer } from './ton-transfer';
import { unknown } from './unknown';

/** In this order: the first that knows a message explains it. */
const recognisers: readonly Recogniser[] = [jettonTransfer, jettonMint, nftTransfer, nftArrival, tonTransfer];

/** Money that an operation had left over, on its way back. */
function isChange({ body }: Step): boolean {
  return operationOf(body) === operations.excesses;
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
      for (const carrier of finding.covers) covered.add(carrier);
      return;
    }
  };

  const visit = async (step: Step, requested: boolean) => {
    if (!covered.has(step) && !step.bounced && !isChange(step)) {
      // What contracts ask of each other is how they fulfil the request, not a thing of its own.
      if (!isRequest(step)) await explain(step, requested ? [...recognisers, unknown] : recognisers);
      if (requested) await explain(step, [contractDeploy]);
    }
    for (const child of step.children) await visit(child, isRequest(step));
  };

  await visit(root, true);
  return actions;
}
