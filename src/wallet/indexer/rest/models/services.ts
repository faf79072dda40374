/*
 * Describes the JSON bodies for sending messages, proving a wallet, backing it up and listing
 * storage providers. A constant names the wire key behind each property, and the type of the same
 * name is derived from it with ModelOf, so changing a field changes both. Nested models stand
 * above the ones that use them, because their constants are read while the module loads.
 */
import { defineModel, field, type Int64, listOf, type ModelOf, optional } from '../defineModel';

export const SendMessageRequest = defineModel({
  boc: field('boc'),
});
export type SendMessageRequest = ModelOf<typeof SendMessageRequest>;

export const Seqno = defineModel({
  seqno: field<number>('seqno'),
});
export type Seqno = ModelOf<typeof Seqno>;

export const TonConnectProofRequestProofDomain = defineModel({
  lengthBytes: optional<number>('length_bytes'),
  value: field('value'),
});
export type TonConnectProofRequestProofDomain = ModelOf<typeof TonConnectProofRequestProofDomain>;

/**
 * The domain goes through its own model, so renaming reaches inside it: { domain: { lengthBytes:
 * 11, value: 'example.com' } } is written as { domain: { length_bytes: 11, value: 'example.com' }
 * }.
 */
export const TonConnectProofRequestProof = defineModel({
  timestamp: field<number>('timestamp'),
  domain: field('domain', TonConnectProofRequestProofDomain),
  signature: field('signature'),
  payload: field('payload'),
  stateInit: optional('state_init'),
});
export type TonConnectProofRequestProof = ModelOf<typeof TonConnectProofRequestProof>;

export const TonConnectProofRequest = defineModel({
  address: field('address'),
  proof: field('proof', TonConnectProofRequestProof),
});
export type TonConnectProofRequest = ModelOf<typeof TonConnectProofRequest>;

export const TonConnectProof200Response = defineModel({
  token: field('token'),
});
export type TonConnectProof200Response = ModelOf<typeof TonConnectProof200Response>;

export const GetTonConnectPayload200Response = defineModel({
  payload: field('payload'),
});
export type GetTonConnectPayload200Response = ModelOf<typeof GetTonConnectPayload200Response>;

export const GetWalletBackup200Response = defineModel({
  dump: field('dump'),
});
export type GetWalletBackup200Response = ModelOf<typeof GetWalletBackup200Response>;

/**
 * Type arguments vanish at run time and field receives just the key, so number, boolean and Int64
 * here are promises about the reply, not checks of it.
 */
export const StorageProvider = defineModel({
  address: field('address'),
  acceptNewContracts: field<boolean>('accept_new_contracts'),
  ratePerMbDay: field<Int64>('rate_per_mb_day'),
  maxSpan: field<number>('max_span'),
  minimalFileSize: field<Int64>('minimal_file_size'),
  maximalFileSize: field<Int64>('maximal_file_size'),
});
export type StorageProvider = ModelOf<typeof StorageProvider>;

export const GetStorageProviders200Response = defineModel({
  providers: field('providers', listOf(StorageProvider)),
});
export type GetStorageProviders200Response = ModelOf<typeof GetStorageProviders200Response>;

export const ModelError = defineModel({
  error: field('error'),
});
export type ModelError = ModelOf<typeof ModelError>;

/**
 * Same shape as ModelError, so TypeScript accepts either in place of the other.
 */
export const GetBlockDefaultResponse = defineModel({
  error: field('error'),
});
export type GetBlockDefaultResponse = ModelOf<typeof GetBlockDefaultResponse>;
