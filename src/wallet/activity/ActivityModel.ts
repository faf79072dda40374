/*
 * Builds the rows of the history from account events, one row for each action of an event.
 * `createActions` walks the events and calls `createAction`, which reads the typed payload and
 * lets `describe` derive the direction and the amount from it. Mock rows skip the event but use
 * the same `describe`, so a preview and a real action can't disagree on these two. `getGroupKey`
 * stands apart: it sorts timestamps into sections by the local calendar. No state is kept here; a
 * caller that wants to store rows passes `onCreate`.
 */
import { asNanoAmount, type NanoAmount } from '@/utils/amounts/amount';
import { Address } from '../address/Address';
import { type AccountEvent, type EventAction, isKnownAction } from '../indexer/replies/events';
import type { JettonPreview } from '../indexer/replies/fields';
import { ActionStatusEnum, JettonVerificationType } from '../indexer/words';
import {
  type ActionAmount,
  ActionAmountType,
  type ActionContent,
  type ActionDestination,
  ActionSource,
  ActionType,
  type ActivityAction,
} from './types';

interface Origin {
  /** The wallet's raw address. */
  ownerAddress: string;
  source: ActionSource;
}

/**
 * Gives undefined for a name that isn't in the enum, such as "DomainRenew", although the row
 * itself keeps that name as its type.
 */
const findActionType = (name?: string) => Object.values(ActionType).find((type) => type === name);

/** The indexer's names are those of `ActionType`, which the compiler can't tell. */
const readContent = (action: EventAction) =>
  ({ type: action.type, payload: isKnownAction(action) ? action[action.type] : undefined }) as ActionContent;

/**
 * The default applies only when the symbol is undefined. The decimals stay 9 whatever symbol is
 * passed.
 */
const inTon = (value: NanoAmount, symbol = 'TON'): ActionAmount => ({
  type: ActionAmountType.Ton,
  value,
  symbol,
  decimals: 9,
});

/** A blacklisted jetton never shows the symbol that it imitates. */
export const getJettonSymbol = ({ symbol, verification }: JettonPreview) =>
  verification === JettonVerificationType.Blacklist ? 'FAKE' : symbol;

/**
 * Null means that the action has no amount to show. The cases read their payload without a check,
 * so a type listed here must come with one; a known type whose payload was broken arrives as
 * `Unknown` and ends in the default.
 */
function createAmount({ type, payload }: ActionContent): ActionAmount | null {
  switch (type) {
    case ActionType.TonTransfer:
    case ActionType.Subscribe:
    case ActionType.DepositStake:
    case ActionType.WithdrawStake:
    case ActionType.WithdrawStakeRequest:
    case ActionType.ElectionsDepositStake:
    case ActionType.ElectionsRecoverStake:
      // Amounts are strings, so '0' is truthy and stays an amount; only a missing one gives null.
      // A deposit of 5 becomes the value '5' with 9 decimals.
      return payload.amount ? inTon(payload.amount) : null;
    case ActionType.JettonTransfer:
    case ActionType.JettonMint:
    case ActionType.JettonBurn: {
      const { address, decimals } = payload.jetton;
      return {
        type: ActionAmountType.Jetton,
        value: payload.amount,
        symbol: getJettonSymbol(payload.jetton),
        decimals,
        jettonAddress: address,
      };
    }
    case ActionType.NftPurchase:
    case ActionType.AuctionBid:
      // The price names its own token, which replaces the default symbol.
      return inTon(payload.amount.value, payload.amount.token_name);
    case ActionType.SmartContractExec:
      return inTon(payload.ton_attached);
    case ActionType.SendTRC20:
    case ActionType.ReceiveTRC20: {
      const { symbol, decimals } = payload.token;
      return { type: ActionAmountType.Tron, value: payload.amount, symbol, decimals };
    }
    default:
      return null;
  }
}

/**
 * The checks run from the most specific to the most general: the type alone, then the seller, then
 * the recipient. 'unknown' is the answer when none of them settles the direction.
 */
function defineActionDestination(
  ownerAddress: string,
  type: ActionType,
  payload: ActionContent['payload'],
): ActionDestination {
  // Withdrawn stakes come back to the wallet, and their payload needn't name a recipient, so the
  // type decides before the payload is looked at.
  if (type === ActionType.WithdrawStake || type === ActionType.WithdrawStakeRequest) {
    return 'in';
  }
  // Both sides of a sale get the same action, and its price goes to the seller. A buyer always pays.
  if (payload && 'seller' in payload && Address.compare(payload.seller?.address, ownerAddress)) {
    // A wallet that is both seller and buyer has no single direction. One that only buys doesn't
    // get here and is judged by the recipient, if there is one.
    return Address.compare(payload.buyer?.address, ownerAddress) ? 'unknown' : 'in';
  }
  const recipient = payload && 'recipient' in payload ? payload.recipient : undefined;
  if (recipient === undefined) {
    return 'unknown';
  }
  // A plain string has to equal the owner's address character by character. An account object goes
  // through `Address.compare`, which also matches the friendly form of the raw address.
  const isOwner =
    typeof recipient === 'string'
      ? recipient === ownerAddress
      : Address.compare(recipient?.address, ownerAddress);
  return isOwner ? 'in' : 'out';
}

const describe = (ownerAddress: string, content: ActionContent) => ({
  ...content,
  destination: defineActionDestination(ownerAddress, content.type, content.payload),
  amount: createAmount(content),
});

function createAction(params: Origin & { event: AccountEvent; actionIndex: number }): ActivityAction {
  const { ownerAddress, source, event, actionIndex } = params;
  // An index that is negative, too large or NaN gives undefined here. Throwing keeps a wrong id
  // from turning into an empty row.
  const action = event.actions[actionIndex];
  if (!action) {
    throw new RangeError('[ActivityModel]: action is undefined');
  }
  // The id joins the event and the index, as in "e1_0", and `ActivityLoader.splitActionId` takes
  // it apart again, so the two must change together. `isFirst` and `isLast` are both true for an
  // event with a single action.
  return {
    ...describe(ownerAddress, readContent(action)),
    action_id: `${event.event_id}_${actionIndex}`,
    status: action.status,
    source,
    event,
    simple_preview: action.simple_preview,
    initialActionType: findActionType(event.actions.at(-1)?.type),
    isFirst: actionIndex === 0,
    isLast: actionIndex === event.actions.length - 1,
  };
}

/**
 * Rows keep the order of the events and, within each, the order of its actions. An event without
 * actions adds no row.
 */
function createActions(
  { events, ...origin }: Origin & { events: AccountEvent[] },
  onCreate?: (action: ActivityAction) => void,
): ActivityAction[] {
  return events.flatMap((event) =>
    event.actions.map((_, actionIndex) => {
      const action = createAction({ ...origin, event, actionIndex });
      // Called before the next row is built, so if a later action throws, the earlier ones have
      // already been handed over.
      onCreate?.(action);
      return action;
    }),
  );
}

/** A row for a message that hasn't been sent or emulated. */
function createMockAction(ownerAddress: string, content: ActionContent): ActivityAction {
  // The event has no actions, so `createAction` can't rebuild this row from it. Both ids are
  // random, and neither can be used to ask the indexer for details.
  return {
    ...describe(ownerAddress, content),
    action_id: crypto.randomUUID(),
    status: ActionStatusEnum.Ok,
    source: ActionSource.Ton,
    event: {
      event_id: crypto.randomUUID(),
      timestamp: Date.now() / 1000,
      lt: Date.now(),
      in_progress: false,
      is_scam: false,
      extra: asNanoAmount(0),
      account: { address: ownerAddress, is_scam: false },
      actions: [],
    },
    simple_preview: { name: content.type, description: 'Mock Action', accounts: [] },
    initialActionType: content.type,
    isFirst: false,
    isLast: false,
  };
}

/** Events of the current month and of yesterday group by day, older ones by month. The timestamp is in seconds. */
function getGroupKey(timestamp: number): string {
  // The timestamp is in seconds and Date takes milliseconds. The parts below are read in local
  // time, so the same event may fall into another section in another time zone.
  const date = new Date(timestamp * 1000);
  const now = new Date();
  const month = `${date.getFullYear()}-${date.getMonth() + 1}`;
  // On the first of a month, yesterday was the last day of another.
  const firstDay = new Date(now.getFullYear(), now.getMonth(), Math.min(1, now.getDate() - 1));
  // On 15 March `Math.min(1, 14)` is 1, so days count from 1 March. On 1 March `Math.min(1, 0)` is
  // 0, which Date reads as the last day of February, and yesterday keeps its own day. Thus
  // "2024-2-29" is a day's key and "2024-2" a month's. The numbers aren't padded, so keys serve
  // for comparing and not for sorting.
  return date < firstDay ? month : `${month}-${date.getDate()}`;
}

/** Turns the indexer's account events into rows of the history. */
export const ActivityModel = {
  createActions,
  createAction,
  createMockAction,
  createAmount,
  defineActionDestination,
  getGroupKey,
};

/**
 * Narrows the payload along with the type, so callers can read `payload.jetton` without a cast.
 */
export const isJettonTransferAction = (
  action: ActivityAction,
): action is ActivityAction<ActionType.JettonTransfer> => action.type === ActionType.JettonTransfer;
