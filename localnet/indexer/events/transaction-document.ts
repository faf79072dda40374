/*
 * Turns a parsed transaction into a plain document with snake_case keys. transactionDocument puts
 * it together: tables translate the library's words, small functions convert the compute, storage
 * and action phases, and messageDocument handles the incoming message and the outgoing ones. Parts
 * that a transaction lacks are left out by spreading a falsy value, which adds no key. Fees become
 * numbers, while the coins of messages and credits stay bigint.
 */
import {
  type AccountStatus,
  type AccountStatusChange,
  beginCell,
  type Message,
  storeStateInit,
  type TransactionActionPhase,
  type TransactionBouncePhase,
  type TransactionComputePhase,
  type TransactionStoragePhase,
} from '@ton/core';
import type { ChainTransaction } from '../../chain/types';
import { operationOf } from '../ledger/bodies';
import type { Sources } from '../sources';

const statuses: Record<AccountStatus, string> = {
  uninitialized: 'uninit',
  frozen: 'frozen',
  active: 'active',
  'non-existing': 'nonexist',
};

const statusChanges: Record<AccountStatusChange, string> = {
  unchanged: 'acst_unchanged',
  frozen: 'acst_frozen',
  deleted: 'acst_deleted',
};

const bounces: Record<TransactionBouncePhase['type'], string> = {
  'negative-funds': 'TrPhaseBounceNegfunds',
  'no-funds': 'TrPhaseBounceNofunds',
  ok: 'TrPhaseBounceOk',
};

const skipReasons: Record<string, string> = {
  'no-state': 'cskip_no_state',
  'bad-state': 'cskip_bad_state',
  'no-gas': 'cskip_no_gas',
};

function computePhase(phase: TransactionComputePhase) {
  // A skipped phase has a reason but no figures, so none are given, not even zeros.
  if (phase.type === 'skipped') return { skipped: true, skip_reason: skipReasons[phase.reason] };
  return {
    skipped: false,
    success: phase.success,
    gas_fees: Number(phase.gasFees),
    gas_used: Number(phase.gasUsed),
    vm_steps: phase.vmSteps,
    exit_code: phase.exitCode,
  };
}

/**
 * A due fee of null or 0n leaves `fees_due` out altogether.
 */
function storagePhase({ storageFeesCollected, storageFeesDue, statusChange }: TransactionStoragePhase) {
  return {
    fees_collected: Number(storageFeesCollected),
    ...(storageFeesDue && { fees_due: Number(storageFeesDue) }),
    status_change: statusChanges[statusChange],
  };
}

/**
 * Fees that the phase doesn't state count as zero.
 */
function actionPhase(phase: TransactionActionPhase) {
  return {
    success: phase.success,
    total_actions: phase.totalActions,
    skipped_actions: phase.skippedActions,
    fwd_fees: Number(phase.totalFwdFees ?? 0n),
    total_fees: Number(phase.totalActionFees ?? 0n),
  };
}

/**
 * Internal, external-in and external-out messages share one shape. A field that a kind lacks gets
 * a neutral value, 0 or false, except that `ihr_disabled` is true for both external kinds.
 */
async function messageDocument({ info, init, body }: Message, { refer }: Sources) {
  const inside = info.type === 'internal';
  // An external message has an account at one end alone: external-in has no such sender,
  // external-out no such receiver. Testing the type also narrows both ends to what refer takes.
  const source = info.type === 'external-in' ? null : info.src;
  const destination = info.type === 'external-out' ? null : info.dest;
  // Shown for internal messages alone, padded to eight hex digits: 0xf8a7ea5 becomes '0x0f8a7ea5'.
  // The comparison with null below keeps operation 0, a text comment, which a test for truth would
  // lose.
  const operation = operationOf(body);
  return {
    created_lt: info.type === 'external-in' ? 0 : Number(info.createdLt),
    ihr_disabled: inside ? info.ihrDisabled : true,
    bounce: inside && info.bounce,
    bounced: inside && info.bounced,
    value: inside ? info.value.coins : 0n,
    fwd_fee: inside ? Number(info.forwardFee) : 0,
    ihr_fee: inside ? Number(info.ihrFee) : 0,
    ...(destination && { destination: await refer(destination) }),
    ...(source && { source: await refer(source) }),
    import_fee: info.type === 'external-in' ? Number(info.importFee) : 0,
    created_at: info.type === 'external-in' ? 0 : info.createdAt,
    ...(inside && operation !== null && { op_code: `0x${operation.toString(16).padStart(8, '0')}` }),
    ...(init && { init: { boc: beginCell().store(storeStateInit(init)).endCell().toBoc().toString('hex') } }),
    raw_body: body.toBoc().toString('hex'),
  };
}

/**
 * A bigint has no leading zeros, so it is padded to the 64 digits of 256 bits: 255n gives 62 zeros
 * and 'ff'. A Buffer keeps its zero bytes.
 */
const hex = (hash: bigint | Buffer) =>
  typeof hash === 'bigint' ? hash.toString(16).padStart(64, '0') : hash.toString('hex');

export async function transactionDocument(
  { transaction, hash, address }: ChainTransaction,
  sources: Sources,
) {
  const { description, inMessage, outMessages, stateUpdate } = transaction;
  // Phases are read from a generic description alone. Any other kind is reported as successful,
  // neither aborted nor destroyed, and without phase entries.
  const phases = description.type === 'generic' ? description : null;
  // The outgoing messages are rendered together, yet Promise.all returns them in the order of the
  // dictionary's values.
  return {
    hash,
    lt: Number(transaction.lt),
    account: await sources.refer(address),
    success: phases ? !phases.aborted : true,
    utime: transaction.now,
    orig_status: statuses[transaction.oldStatus],
    end_status: statuses[transaction.endStatus],
    total_fees: Number(transaction.totalFees.coins),
    transaction_type: 'TransOrd',
    state_update_old: hex(stateUpdate.oldHash),
    state_update_new: hex(stateUpdate.newHash),
    ...(inMessage && { in_msg: await messageDocument(inMessage, sources) }),
    out_msgs: await Promise.all(outMessages.values().map((message) => messageDocument(message, sources))),
    // Every transaction of this network makes a block of its own.
    block: `(${address.workChain},8000000000000000,${transaction.lt})`,
    prev_trans_hash: hex(transaction.prevTransactionHash),
    prev_trans_lt: Number(transaction.prevTransactionLt),
    ...(phases && {
      compute_phase: computePhase(phases.computePhase),
      ...(phases.storagePhase && { storage_phase: storagePhase(phases.storagePhase) }),
      ...(phases.creditPhase && {
        credit_phase: {
          fees_collected: Number(phases.creditPhase.dueFeesColelcted ?? 0n),
          credit: phases.creditPhase.credit.coins,
        },
      }),
      ...(phases.actionPhase && { action_phase: actionPhase(phases.actionPhase) }),
      ...(phases.bouncePhase && { bounce_phase: bounces[phases.bouncePhase.type] }),
    }),
    aborted: phases?.aborted ?? false,
    destroyed: phases?.destroyed ?? false,
  };
}
