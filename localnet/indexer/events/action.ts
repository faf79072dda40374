import type { Address } from '@ton/core';
import type { AccountReference } from '../accounts/references';
import type { JettonPreview } from '../assets/Jettons';
import type { Note } from '../ledger/bodies';
import type { Step } from '../ledger/steps';
import type { Sources } from '../sources';

/** What each type of action tells; in a reply it stands under a key that equals the type. */
export interface Payloads {
  TonTransfer: Note & { sender: AccountReference; recipient: AccountReference; amount: number };
  JettonTransfer: Note & {
    /** Nobody when the tokens are new. */
    sender?: AccountReference;
    /** Nobody when the tokens are destroyed. */
    recipient?: AccountReference;
    senders_wallet: string;
    recipients_wallet: string;
    amount: string;
    jetton: JettonPreview;
  };
  NftItemTransfer: Note & { sender?: AccountReference; recipient: AccountReference; nft: string };
  ContractDeploy: { address: string; interfaces: readonly string[] };
}

export type Told = { [Type in keyof Payloads]: { type: Type; payload: Payloads[Type] } }[keyof Payloads];

export interface Preview {
  name: string;
  description: string;
  value?: string;
  value_image?: string;
  accounts: AccountReference[];
}

export type Action = (Told | { type: 'Unknown' }) & {
  failed: boolean;
  preview: Preview;
  /** The accounts in whose history the action stands. */
  parties: Address[];
  /** Money that was the action's purpose; the rest of what an account gains or loses are its costs. */
  moved?: { from: Address; to: Address; nano: bigint };
};

export interface Finding {
  action: Action;
  /** The messages that carried the action out, which mean nothing by themselves. */
  covers: Step[];
}

export type Recogniser = (step: Step, sources: Sources) => Promise<Finding | null>;
