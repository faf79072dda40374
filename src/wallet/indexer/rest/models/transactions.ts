/*
 * Maps transactions with their phases and messages, the traces that link transactions into a tree,
 * and the results of contract methods. Phases and messages are defined first and Transaction
 * assembles them; Trace then wraps a Transaction and nests further traces. Most types are derived
 * from their constants, but the two recursive ones are written by hand. The enumerations are
 * imported as types, so they add no run-time check of the words received.
 */
import {
  defineModel,
  field,
  type Int64,
  itself,
  listOf,
  type Model,
  type ModelOf,
  optional,
} from '../defineModel';
import { AccountAddress } from './accounts';
import type {
  AccountStatus,
  AccStatusChange,
  BouncePhaseType,
  ComputeSkipReason,
  TransactionType,
} from './enumerations';

/**
 * Just skipped is declared as present; the type doesn't tie the rest to it, so a reader has to
 * handle undefined even after checking skipped. Compare exitCode with undefined rather than by
 * truthiness, because 0 is a regular exit code.
 */
export const ComputePhase = defineModel({
  skipped: field<boolean>('skipped'),
  skipReason: optional<ComputeSkipReason>('skip_reason'),
  success: optional<boolean>('success'),
  gasFees: optional<Int64>('gas_fees'),
  gasUsed: optional<number>('gas_used'),
  vmSteps: optional<number>('vm_steps'),
  exitCode: optional<number>('exit_code'),
});
export type ComputePhase = ModelOf<typeof ComputePhase>;

export const StoragePhase = defineModel({
  feesCollected: field<Int64>('fees_collected'),
  feesDue: optional<Int64>('fees_due'),
  statusChange: field<AccStatusChange>('status_change'),
});
export type StoragePhase = ModelOf<typeof StoragePhase>;

export const CreditPhase = defineModel({
  feesCollected: field<Int64>('fees_collected'),
  credit: field<Int64>('credit'),
});
export type CreditPhase = ModelOf<typeof CreditPhase>;

export const ActionPhase = defineModel({
  success: field<boolean>('success'),
  totalActions: field<number>('total_actions'),
  skippedActions: field<number>('skipped_actions'),
  fwdFees: field<Int64>('fwd_fees'),
  totalFees: field<Int64>('total_fees'),
});
export type ActionPhase = ModelOf<typeof ActionPhase>;

export const StateInit = defineModel({
  boc: field('boc'),
});
export type StateInit = ModelOf<typeof StateInit>;

/**
 * Either address may be missing: in TON a message from outside the chain has no source account,
 * and one sent out of it has no destination account. The decoded body is given no model, so the
 * keys inside it keep the indexer's spelling, unlike those of init or source.
 */
export const Message = defineModel({
  createdLt: field<Int64>('created_lt'),
  ihrDisabled: field<boolean>('ihr_disabled'),
  bounce: field<boolean>('bounce'),
  bounced: field<boolean>('bounced'),
  value: field<Int64>('value'),
  fwdFee: field<Int64>('fwd_fee'),
  ihrFee: field<Int64>('ihr_fee'),
  destination: optional('destination', AccountAddress),
  source: optional('source', AccountAddress),
  importFee: field<Int64>('import_fee'),
  createdAt: field<number>('created_at'),
  opCode: optional('op_code'),
  init: optional('init', StateInit),
  rawBody: optional('raw_body'),
  decodedOpName: optional('decoded_op_name'),
  decodedBody: optional<Record<string, unknown>>('decoded_body'),
});
export type Message = ModelOf<typeof Message>;

/**
 * A phase that didn't take place is left out, so test for the object before reading its fields.
 * The hash and the logical time of the previous transaction are optional separately, and having
 * one doesn't prove to the compiler that the other is there.
 */
export const Transaction = defineModel({
  hash: field('hash'),
  lt: field<Int64>('lt'),
  account: field('account', AccountAddress),
  success: field<boolean>('success'),
  utime: field<number>('utime'),
  origStatus: field<AccountStatus>('orig_status'),
  endStatus: field<AccountStatus>('end_status'),
  totalFees: field<Int64>('total_fees'),
  transactionType: field<TransactionType>('transaction_type'),
  stateUpdateOld: field('state_update_old'),
  stateUpdateNew: field('state_update_new'),
  inMsg: optional('in_msg', Message),
  outMsgs: field('out_msgs', listOf(Message)),
  block: field('block'),
  prevTransHash: optional('prev_trans_hash'),
  prevTransLt: optional<Int64>('prev_trans_lt'),
  computePhase: optional('compute_phase', ComputePhase),
  storagePhase: optional('storage_phase', StoragePhase),
  creditPhase: optional('credit_phase', CreditPhase),
  actionPhase: optional('action_phase', ActionPhase),
  bouncePhase: optional<BouncePhaseType>('bounce_phase'),
  aborted: field<boolean>('aborted'),
  destroyed: field<boolean>('destroyed'),
});
export type Transaction = ModelOf<typeof Transaction>;

export const Transactions = defineModel({
  transactions: field('transactions', listOf(Transaction)),
});
export type Transactions = ModelOf<typeof Transactions>;

/**
 * Written out because ModelOf<typeof Trace> would refer to itself. A new field has to be added
 * both here and in the constant below, whose Model<Trace> annotation compares the two.
 */
export interface Trace {
  transaction: Transaction;
  interfaces: string[];
  children?: Trace[];
}
/**
 * The constant can't be read until its own initializer has finished, so listOf(Trace) would throw
 * a ReferenceError on load. The arrow function puts the lookup off until a trace is converted. The
 * interfaces are plain strings with no keys to rename, hence no listOf.
 */
export const Trace: Model<Trace> = defineModel({
  transaction: field('transaction', Transaction),
  interfaces: field<string[]>('interfaces'),
  children: optional('children', listOf(itself(() => Trace))),
});

export const TraceId = defineModel({
  id: field('id'),
  utime: field<number>('utime'),
});
export type TraceId = ModelOf<typeof TraceId>;

export const TraceIds = defineModel({
  traces: field('traces', listOf(TraceId)),
});
export type TraceIds = ModelOf<typeof TraceIds>;

export enum TvmStackRecordTypeEnum {
  Cell = 'cell',
  Num = 'num',
  Nan = 'nan',
  Null = 'null',
  Tuple = 'tuple',
}

/**
 * The type isn't a discriminated union: after checking that type is Num, num is still string |
 * undefined. Numbers stay text here, so convert them with BigInt where they may exceed 2^53.
 */
export interface TvmStackRecord {
  type: TvmStackRecordTypeEnum;
  cell?: string;
  slice?: string;
  num?: string;
  tuple?: TvmStackRecord[];
}
export const TvmStackRecord: Model<TvmStackRecord> = defineModel({
  type: field<TvmStackRecordTypeEnum>('type'),
  cell: optional('cell'),
  slice: optional('slice'),
  num: optional('num'),
  tuple: optional('tuple', listOf(itself(() => TvmStackRecord))),
});

export const MethodExecutionResult = defineModel({
  success: field<boolean>('success'),
  exitCode: field<number>('exit_code'),
  stack: field('stack', listOf(TvmStackRecord)),
  decoded: optional<Record<string, unknown>>('decoded'),
});
export type MethodExecutionResult = ModelOf<typeof MethodExecutionResult>;
