/*
 * Describes blocks, the validators behind them and the chain configuration. `Block` is the
 * detailed form, while `BlockRaw` and `InitStateRaw` are short identifiers that the liteserver
 * models nest. `Config` reuses `ValidatorsSet` for six of its entries, and so has to come after
 * it.
 */
import { defineModel, field, type Int64, listOf, type ModelOf, optional } from '../defineModel';

/**
 * The keys differ from those of `BlockRaw`: here the chain is `workchainId` from 'workchain_id',
 * there it is `workchain` from 'workchain'. Logical times are `Int64`, but sequence numbers are
 * plain numbers.
 */
export const Block = defineModel({
  workchainId: field<number>('workchain_id'),
  shard: field('shard'),
  seqno: field<number>('seqno'),
  rootHash: field('root_hash'),
  fileHash: field('file_hash'),
  globalId: field<number>('global_id'),
  version: field<number>('version'),
  afterMerge: field<boolean>('after_merge'),
  beforeSplit: field<boolean>('before_split'),
  afterSplit: field<boolean>('after_split'),
  wantSplit: field<boolean>('want_split'),
  wantMerge: field<boolean>('want_merge'),
  keyBlock: field<boolean>('key_block'),
  genUtime: field<number>('gen_utime'),
  startLt: field<Int64>('start_lt'),
  endLt: field<Int64>('end_lt'),
  vertSeqno: field<number>('vert_seqno'),
  genCatchainSeqno: field<number>('gen_catchain_seqno'),
  minRefMcSeqno: field<number>('min_ref_mc_seqno'),
  prevKeyBlockSeqno: field<number>('prev_key_block_seqno'),
  genSoftwareVersion: optional<number>('gen_software_version'),
  genSoftwareCapabilities: optional<Int64>('gen_software_capabilities'),
  masterRef: optional('master_ref'),
  prevRefs: field<string[]>('prev_refs'),
  inMsgDescrLength: field<number>('in_msg_descr_length'),
  outMsgDescrLength: field<number>('out_msg_descr_length'),
  randSeed: field('rand_seed'),
  createdBy: field('created_by'),
});
export type Block = ModelOf<typeof Block>;

export const BlockRaw = defineModel({
  workchain: field<number>('workchain'),
  shard: field('shard'),
  seqno: field<number>('seqno'),
  rootHash: field('root_hash'),
  fileHash: field('file_hash'),
});
export type BlockRaw = ModelOf<typeof BlockRaw>;

/**
 * Has no `shard` or `seqno`, so it can't stand in where a `BlockRaw` is expected.
 */
export const InitStateRaw = defineModel({
  workchain: field<number>('workchain'),
  rootHash: field('root_hash'),
  fileHash: field('file_hash'),
});
export type InitStateRaw = ModelOf<typeof InitStateRaw>;

export const ValidatorsSetListInner = defineModel({
  publicKey: field('public_key'),
});
export type ValidatorsSetListInner = ModelOf<typeof ValidatorsSetListInner>;

/**
 * `total` and `main` are separate counts from the server, and nothing here ties them to the length
 * of `list`.
 */
export const ValidatorsSet = defineModel({
  utimeSince: field<number>('utime_since'),
  utimeUntil: field<number>('utime_until'),
  total: field<number>('total'),
  main: field<number>('main'),
  totalWeight: optional<Int64>('total_weight'),
  list: field('list', listOf(ValidatorsSetListInner)),
});
export type ValidatorsSet = ModelOf<typeof ValidatorsSet>;

/**
 * The wire keys are bare digits, which can't follow a dot in JavaScript, so an underscore is put
 * in front: key '34' is read as `config._34`. Entries 32 to 37 may each be absent and need a check
 * before `list` is read. The lower ones are bare fields, not validator sets.
 */
export const Config = defineModel({
  raw: field('raw'),
  _0: field('0'),
  _1: field('1'),
  _2: field('2'),
  _4: field('4'),
  _32: optional('32', ValidatorsSet),
  _33: optional('33', ValidatorsSet),
  _34: optional('34', ValidatorsSet),
  _35: optional('35', ValidatorsSet),
  _36: optional('36', ValidatorsSet),
  _37: optional('37', ValidatorsSet),
});
export type Config = ModelOf<typeof Config>;

export const Validator = defineModel({
  address: field('address'),
});
export type Validator = ModelOf<typeof Validator>;

export const Validators = defineModel({
  validators: field('validators', listOf(Validator)),
});
export type Validators = ModelOf<typeof Validators>;
