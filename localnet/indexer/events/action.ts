import type { Address } from '@ton/core';
import type { AccountReference } from '../accounts/references';
import type { JettonPreview } from '../assets/Jettons';
import type { NftDocument } from '../assets/nft-document';
import type { Note } from '../ledger/bodies';
import type { Step } from '../ledger/steps';
import type { Sources } from '../sources';

interface Price {
  value: string;
  token_name: string;
}

interface Stake {
  amount?: bigint;
  staker: AccountReference;
  pool: AccountReference;
  implementation: string;
}

/** What each type of action tells; in a reply it stands under a key that equals the type. */
export interface Payloads {
  TonTransfer: Note & { sender: AccountReference; recipient: AccountReference; amount: bigint };
  JettonTransfer: Note & {
    sender: AccountReference;
    recipient: AccountReference;
    senders_wallet: string;
    recipients_wallet: string;
    amount: string;
    jetton: JettonPreview;
  };
  JettonMint: {
    recipient: AccountReference;
    recipients_wallet: string;
    amount: string;
    jetton: JettonPreview;
  };
  JettonBurn: { sender: AccountReference; senders_wallet: string; amount: string; jetton: JettonPreview };
  /** Each side is either TON, or a token with its amount. */
  JettonSwap: {
    user_wallet: AccountReference;
    router: AccountReference;
    ton_in?: bigint;
    amount_in: string;
    jetton_master_in?: JettonPreview;
    ton_out?: bigint;
    amount_out: string;
    jetton_master_out?: JettonPreview;
  };
  NftItemTransfer: Note & { sender?: AccountReference; recipient: AccountReference; nft: string };
  NftPurchase: { amount: Price; nft: NftDocument; seller: AccountReference; buyer: AccountReference };
  AuctionBid: { amount: Price; nft: NftDocument; bidder: AccountReference; auction: AccountReference };
  DomainRenew: { domain: string; contract_address: string; renewer: AccountReference };
  Subscribe: { subscriber: AccountReference; subscription: string; amount: bigint; initial: boolean };
  UnSubscribe: { subscriber: AccountReference; subscription: string };
  DepositStake: Stake;
  WithdrawStake: Stake;
  WithdrawStakeRequest: Stake;
  ContractDeploy: { address: string; interfaces: readonly string[] };
  SmartContractExec: {
    executor: AccountReference;
    contract: AccountReference;
    ton_attached: bigint;
    operation: string;
    payload: string;
  };
}

export type Told = { [Type in keyof Payloads]: { type: Type; payload: Payloads[Type] } }[keyof Payloads];

export interface Preview {
  name: string;
  description: string;
  value?: string;
  value_image?: string;
  accounts: AccountReference[];
}

export interface Movement {
  from: Address;
  to: Address;
  nano: bigint;
}

export type Action = (Told | { type: 'Unknown' }) & {
  failed: boolean;
  preview: Preview;
  /** The accounts in whose history the action stands. */
  parties: Address[];
  /** Money that was the action's purpose; the rest of what an account gains or loses are its costs. */
  moved?: Movement[];
};

export interface Finding {
  action: Action;
  /** What bounced of it, where the action alone wouldn't tell. */
  refund?: Action;
  /** The messages that carried the action out, which mean nothing by themselves. */
  covers: Step[];
}

export type Recogniser = (step: Step, sources: Sources) => Promise<Finding | null>;
