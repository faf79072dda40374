/*
 * Models the low-level liteserver answers, which mostly pair a block identifier with proofs or
 * data held in bare fields. `BlockRaw` is the shared identifier, so a change to it reaches nearly
 * every response here. The block proof is the one deep structure: it is built from the innermost
 * signature outwards, because each model is evaluated at load and can nest only those already
 * declared above it. Nothing here decodes or verifies a proof; the models only name the fields.
 */
import { defineModel, field, type Int64, listOf, type ModelOf, optional } from '../defineModel';
import { BlockRaw, InitStateRaw } from './blocks';

/**
 * Two blocks are named: `id` and `shardblk`. Each has a proof field of its own beside it, `proof`
 * and `shardProof`, so keep the two apart when passing them on.
 */
export const GetAccountStateLiteServer200Response = defineModel({
  id: field('id', BlockRaw),
  shardblk: field('shardblk', BlockRaw),
  shardProof: field('shard_proof'),
  proof: field('proof'),
  state: field('state'),
});
export type GetAccountStateLiteServer200Response = ModelOf<typeof GetAccountStateLiteServer200Response>;

export const GetAllShardsInfoLiteServer200Response = defineModel({
  id: field('id', BlockRaw),
  proof: field('proof'),
  data: field('data'),
});
export type GetAllShardsInfoLiteServer200Response = ModelOf<typeof GetAllShardsInfoLiteServer200Response>;

/**
 * `mode` is a plain number with no enum behind it, so the type rules out no value.
 */
export const GetBlockHeaderLiteServer200Response = defineModel({
  id: field('id', BlockRaw),
  mode: field<number>('mode'),
  headerProof: field('header_proof'),
});
export type GetBlockHeaderLiteServer200Response = ModelOf<typeof GetBlockHeaderLiteServer200Response>;

export const GetBlockLiteServer200Response = defineModel({
  id: field('id', BlockRaw),
  data: field('data'),
});
export type GetBlockLiteServer200Response = ModelOf<typeof GetBlockLiteServer200Response>;

/**
 * Differs from the forward link in its evidence: this one has `proof` and `stateProof`, the
 * forward one `configProof` and `signatures`. Only the ends, `toKeyBlock` and `destProof` are
 * common to both.
 */
export const GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkBack = defineModel({
  toKeyBlock: field<boolean>('to_key_block'),
  from: field('from', BlockRaw),
  to: field('to', BlockRaw),
  destProof: field('dest_proof'),
  proof: field('proof'),
  stateProof: field('state_proof'),
});
export type GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkBack = ModelOf<
  typeof GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkBack
>;

/**
 * One signer's entry. `nodeIdShort` says whose signature it is, so the pair has to stay together
 * when the list is filtered or sorted.
 */
export const GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForwardSignaturesSignaturesInner =
  defineModel({
    nodeIdShort: field('node_id_short'),
    signature: field('signature'),
  });
export type GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForwardSignaturesSignaturesInner =
  ModelOf<
    typeof GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForwardSignaturesSignaturesInner
  >;

/**
 * The list of signatures comes with the hash of the validator set and its `catchainSeqno`, so
 * passing on the array alone would lose what it refers to.
 */
export const GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForwardSignatures = defineModel({
  validatorSetHash: field('validator_set_hash'),
  catchainSeqno: field<number>('catchain_seqno'),
  signatures: field(
    'signatures',
    listOf(GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForwardSignaturesSignaturesInner),
  ),
});
export type GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForwardSignatures = ModelOf<
  typeof GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForwardSignatures
>;

/**
 * `signatures` is a single object here, not an array; the array is one level further in. Looping
 * over `link.signatures` itself fails, so use `link.signatures.signatures`.
 */
export const GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForward = defineModel({
  toKeyBlock: field<boolean>('to_key_block'),
  from: field('from', BlockRaw),
  to: field('to', BlockRaw),
  destProof: field('dest_proof'),
  configProof: field('config_proof'),
  signatures: field(
    'signatures',
    GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForwardSignatures,
  ),
});
export type GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForward = ModelOf<
  typeof GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForward
>;

/**
 * The step has no tag that says which direction it holds; the two links are told apart only by
 * their property names. Check the link itself before reading its `from` or `to`.
 */
export const GetBlockProofLiteServer200ResponseStepsInner = defineModel({
  liteServerBlockLinkBack: field(
    'lite_server_block_link_back',
    GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkBack,
  ),
  liteServerBlockLinkForward: field(
    'lite_server_block_link_forward',
    GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForward,
  ),
});
export type GetBlockProofLiteServer200ResponseStepsInner = ModelOf<
  typeof GetBlockProofLiteServer200ResponseStepsInner
>;

/**
 * A forward signature is reached through
 * `steps[0].liteServerBlockLinkForward.signatures.signatures[0].signature`. `complete` is separate
 * from the steps, so having some steps doesn't show that the proof reaches `to`.
 */
export const GetBlockProofLiteServer200Response = defineModel({
  complete: field<boolean>('complete'),
  from: field('from', BlockRaw),
  to: field('to', BlockRaw),
  steps: field('steps', listOf(GetBlockProofLiteServer200ResponseStepsInner)),
});
export type GetBlockProofLiteServer200Response = ModelOf<typeof GetBlockProofLiteServer200Response>;

/**
 * `stateProof` and `configProof` are separate fields for the same `id`, and no parsed form is
 * given: the decoded entries are in the `Config` model.
 */
export const GetConfigAllLiteServer200Response = defineModel({
  mode: field<number>('mode'),
  id: field('id', BlockRaw),
  stateProof: field('state_proof'),
  configProof: field('config_proof'),
});
export type GetConfigAllLiteServer200Response = ModelOf<typeof GetConfigAllLiteServer200Response>;

/**
 * `account`, `lt` and `hash` may each be missing, so an entry can't be used as a full transaction
 * key until all three have been checked.
 */
export const GetListBlockTransactionsLiteServer200ResponseIdsInner = defineModel({
  mode: field<number>('mode'),
  account: optional('account'),
  lt: optional<Int64>('lt'),
  hash: optional('hash'),
});
export type GetListBlockTransactionsLiteServer200ResponseIdsInner = ModelOf<
  typeof GetListBlockTransactionsLiteServer200ResponseIdsInner
>;

/**
 * `incomplete` has to be looked at before treating `ids` as the whole block. `reqCount` is a
 * separate figure from the length of `ids`, so don't use one for the other.
 */
export const GetListBlockTransactionsLiteServer200Response = defineModel({
  id: field('id', BlockRaw),
  reqCount: field<number>('req_count'),
  incomplete: field<boolean>('incomplete'),
  ids: field('ids', listOf(GetListBlockTransactionsLiteServer200ResponseIdsInner)),
  proof: field('proof'),
});
export type GetListBlockTransactionsLiteServer200Response = ModelOf<
  typeof GetListBlockTransactionsLiteServer200Response
>;

/**
 * Contains the same `last`, `stateRootHash` and `init` as the plain masterchain answer, and adds
 * version, capabilities and clock fields. `lastUtime` and `now` are two different times: with 100
 * and 107, the last block is 7 behind the server's `now`.
 */
export const GetMasterchainInfoExtLiteServer200Response = defineModel({
  mode: field<number>('mode'),
  version: field<number>('version'),
  capabilities: field<Int64>('capabilities'),
  last: field('last', BlockRaw),
  lastUtime: field<number>('last_utime'),
  now: field<number>('now'),
  stateRootHash: field('state_root_hash'),
  init: field('init', InitStateRaw),
});
export type GetMasterchainInfoExtLiteServer200Response = ModelOf<
  typeof GetMasterchainInfoExtLiteServer200Response
>;

/**
 * `last` is a `BlockRaw` but `init` an `InitStateRaw`, so `init` has no `seqno` or `shard` to
 * read.
 */
export const GetMasterchainInfoLiteServer200Response = defineModel({
  last: field('last', BlockRaw),
  stateRootHash: field('state_root_hash'),
  init: field('init', InitStateRaw),
});
export type GetMasterchainInfoLiteServer200Response = ModelOf<typeof GetMasterchainInfoLiteServer200Response>;

export const GetShardBlockProofLiteServer200ResponseLinksInner = defineModel({
  id: field('id', BlockRaw),
  proof: field('proof'),
});
export type GetShardBlockProofLiteServer200ResponseLinksInner = ModelOf<
  typeof GetShardBlockProofLiteServer200ResponseLinksInner
>;

/**
 * The links are an ordered array of block and proof pairs, and each proof belongs to the `id` in
 * its own entry. Keep that pairing, and the order, when handing them on.
 */
export const GetShardBlockProofLiteServer200Response = defineModel({
  masterchainId: field('masterchain_id', BlockRaw),
  links: field('links', listOf(GetShardBlockProofLiteServer200ResponseLinksInner)),
});
export type GetShardBlockProofLiteServer200Response = ModelOf<typeof GetShardBlockProofLiteServer200Response>;

export const GetShardInfoLiteServer200Response = defineModel({
  id: field('id', BlockRaw),
  shardblk: field('shardblk', BlockRaw),
  shardProof: field('shard_proof'),
  shardDescr: field('shard_descr'),
});
export type GetShardInfoLiteServer200Response = ModelOf<typeof GetShardInfoLiteServer200Response>;

/**
 * `rootHash` and `fileHash` stand beside `id`, which has fields of the same names inside it.
 * `response.rootHash` and `response.id.rootHash` are separate values and must not be swapped.
 */
export const GetStateLiteServer200Response = defineModel({
  id: field('id', BlockRaw),
  rootHash: field('root_hash'),
  fileHash: field('file_hash'),
  data: field('data'),
});
export type GetStateLiteServer200Response = ModelOf<typeof GetStateLiteServer200Response>;

export const GetTimeLiteServer200Response = defineModel({
  time: field<number>('time'),
});
export type GetTimeLiteServer200Response = ModelOf<typeof GetTimeLiteServer200Response>;

/**
 * `ids` is a list of blocks, but `transactions` is one bare field, not a list, so the two can't be
 * walked together by index.
 */
export const GetTransactionsLiteServer200Response = defineModel({
  ids: field('ids', listOf(BlockRaw)),
  transactions: field('transactions'),
});
export type GetTransactionsLiteServer200Response = ModelOf<typeof GetTransactionsLiteServer200Response>;

export const SendMessageLiteServerRequest = defineModel({
  body: field('body'),
});
export type SendMessageLiteServerRequest = ModelOf<typeof SendMessageLiteServerRequest>;

/**
 * Gives back only a numeric `code`, with no message hash, so a caller that wants to follow the
 * message has to keep its own reference to what it sent.
 */
export const SendMessageLiteServer200Response = defineModel({
  code: field<number>('code'),
});
export type SendMessageLiteServer200Response = ModelOf<typeof SendMessageLiteServer200Response>;
