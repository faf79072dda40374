import type { TonTransport } from '@ton-community/ton-ledger';

/** The two ways to a signed transfer. */
export enum SignerType {
  /** The device gets a description of the transfer, shows it and makes the order itself. */
  Ledger = 'ledger',
  /** The order is made here, and whoever holds the key signs it. */
  Signer = 'signer',
}

/** One transfer as a Ledger takes it, which is one message at a time. */
export type LedgerTransaction = Parameters<TonTransport['signTransaction']>[1];
