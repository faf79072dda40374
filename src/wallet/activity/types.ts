import type { NanoAmount } from '@/utils/amounts/amount';
import type { AccountEvent, EventAction } from '../indexer/replies/events';
import type { ActionPayloads } from '../indexer/replies/payloads';

export enum ActionType {
  TonTransfer = 'TonTransfer',
  JettonTransfer = 'JettonTransfer',
  NftItemTransfer = 'NftItemTransfer',
  ContractDeploy = 'ContractDeploy',
  Subscribe = 'Subscribe',
  UnSubscribe = 'UnSubscribe',
  AuctionBid = 'AuctionBid',
  NftPurchase = 'NftPurchase',
  DepositStake = 'DepositStake',
  JettonSwap = 'JettonSwap',
  SmartContractExec = 'SmartContractExec',
  SendTRC20 = 'SendTRC20',
  ReceiveTRC20 = 'ReceiveTRC20',
  JettonBurn = 'JettonBurn',
  JettonMint = 'JettonMint',
  WithdrawStake = 'WithdrawStake',
  WithdrawStakeRequest = 'WithdrawStakeRequest',
  ElectionsRecoverStake = 'ElectionsRecoverStake',
  ElectionsDepositStake = 'ElectionsDepositStake',
  Unknown = 'Unknown',
}

export enum ActionSource {
  Ton = 'Ton',
  Tron = 'Tron',
}

export enum ActionAmountType {
  Jetton = 'Jetton',
  Tron = 'Tron',
  Ton = 'Ton',
}

export interface ActionAmount {
  type: ActionAmountType;
  value: NanoAmount;
  symbol: string;
  decimals: number;
  jettonAddress?: string;
}

export type ActionDestination = 'in' | 'out' | 'unknown';

interface Trc20Transfer {
  sender: string;
  recipient: string;
  amount: NanoAmount;
  token: { symbol: string; decimals: number };
}

interface Payloads extends ActionPayloads {
  SendTRC20: Trc20Transfer;
  ReceiveTRC20: Trc20Transfer;
  Unknown: undefined;
}

/**
 * A type with its payload: switch on `type`. A type that is newer than the app keeps the indexer's name and has no
 * payload, so handle `Unknown` in the `default` branch.
 */
export type ActionContent<Type extends ActionType = ActionType> = {
  [Each in Type]: { type: Each; payload: Payloads[Each] };
}[Type];

/** One row of the history: one action of an account event. */
export type ActivityAction<Type extends ActionType = ActionType> = ActionContent<Type> & {
  /** The event's id, "_" and the action's index in it. */
  action_id: string;
  status: string;
  source: ActionSource;
  destination: ActionDestination;
  amount: ActionAmount | null;
  event: AccountEvent;
  simple_preview: EventAction['simple_preview'];
  /** The type of the event's last action. */
  initialActionType?: ActionType;
  /** The action's place in its event, whose rows are drawn as one block. */
  isFirst: boolean;
  isLast: boolean;
};

/** A day of the current month, or an earlier month. */
export interface ActivitySection {
  /** The section begins a page. */
  isFirst: boolean;
  /** Of its newest event, in milliseconds since 1970. */
  timestamp: number;
  data: ActivityAction[];
}
