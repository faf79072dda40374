import type { Address } from '@ton/core';
import type { AccountReference } from '../accounts/references';
import type { JettonPreview } from '../assets/Jettons';
import { balanceChange } from '../ledger/balances';
import type { Sources } from '../sources';
import type { Action, Payloads, Preview } from './action';
import type { ExplainedTrace } from './ExplainedTrace';

export type ActionDocument = Partial<Payloads> & {
  type: Action['type'];
  status: 'ok' | 'failed';
  simple_preview: Preview;
};

export interface AccountEvent {
  event_id: string;
  account: AccountReference;
  timestamp: number;
  actions: ActionDocument[];
  is_scam: boolean;
  lt: number;
  in_progress: boolean;
  /** What the account gained or lost beside the money that the actions moved: fees below zero, refunds above. */
  extra: bigint;
}

/** When the event reached the account. */
export type Arrival = Pick<AccountEvent, 'lt' | 'timestamp'>;

const somethingElse: Action = {
  type: 'Unknown',
  failed: false,
  preview: { name: 'Unknown', description: 'Something happened but we do not understand what', accounts: [] },
  parties: [],
};

function documentOf(action: Action): ActionDocument {
  return {
    type: action.type,
    status: action.failed ? 'failed' : 'ok',
    ...('payload' in action && { [action.type]: action.payload }),
    simple_preview: action.preview,
  };
}

const isFake = (jetton?: JettonPreview) => jetton?.verification === 'blacklist';

function isScam(action: Action): boolean {
  if (action.type === 'JettonSwap') {
    return isFake(action.payload.jetton_master_in) || isFake(action.payload.jetton_master_out);
  }
  return 'payload' in action && 'jetton' in action.payload && isFake(action.payload.jetton);
}

/** Everything that the account gained or lost, less what the actions moved on purpose. */
function extraOf(account: Address, { trace }: ExplainedTrace, actions: readonly Action[]): bigint {
  let extra = 0n;
  for (const { address, transaction } of trace.transactions) {
    if (address.equals(account)) extra += balanceChange(transaction);
  }
  for (const { from, to, nano } of actions.flatMap(({ moved = [] }) => moved)) {
    if (from.equals(account)) extra += nano;
    if (to.equals(account)) extra -= nano;
  }
  // A transfer notification carries a single nano, which is neither fee nor refund.
  return extra === 1n ? 0n : extra;
}

/** An event as one account sees it, without what others did in it. */
export async function accountEvent(
  explained: ExplainedTrace,
  account: Address,
  { lt, timestamp }: Arrival,
  { refer }: Sources,
): Promise<AccountEvent> {
  const all = await explained.actions();
  const own = all.filter(({ parties }) => parties.some((party) => party.equals(account)));
  const { trace } = explained;
  return {
    event_id: trace.id,
    account: await refer(account),
    timestamp,
    actions: (own.length ? own : [somethingElse]).map(documentOf),
    is_scam: own.some(isScam),
    lt,
    in_progress: !trace.finished,
    extra: extraOf(account, explained, all),
  };
}
