/*
 * Estimates what a list of messages would do and cost before anyone signs them. The messages are
 * first rebuilt with what compressed jettons need, then packed with the wallet's terms into a BOC
 * marked as an estimate. With the battery or a forced relayer, the relay emulates it; otherwise,
 * or when that yields nothing, it is emulated with an ample balance. For a Ledger, the fee from
 * that second path is scaled to one transfer per message.
 */
import { asNanoAmount } from '@/utils/amounts/amount';
import { calculateMessageTransferAmount } from '@/utils/amounts/units';
import { buildSignerBoc, loadTerms } from '@/wallet/send/build-boc';
import {
  type Emulation,
  emulateBocWithRelayer,
  emulateWithAmpleBalance,
  getTransactionFee,
} from '@/wallet/send/emulate-boc';
import { parseSignRawMessages, type SignRawMessage } from '@/wallet/transactions/sign-raw';
import type { Wallet } from '@/wallet/Wallet';
import { rebuildMessagesWithCustomPayload } from './rebuildMessagesWithCustomPayload';

async function buildEstimate(wallet: Wallet, messages: readonly SignRawMessage[], withBattery: boolean) {
  const ttl = withBattery ? await wallet.battery.getBatteryTTL() : undefined;
  // `||` turns a zero or missing TTL into undefined, so `loadTerms` gets either a real lifetime or
  // none.
  const [terms, rebuilt] = await Promise.all([
    loadTerms(wallet, ttl || undefined),
    rebuildMessagesWithCustomPayload(messages, wallet),
  ]);
  const transfer = { ...terms, isEstimate: true, messages: parseSignRawMessages(rebuilt) };
  // Only `withBattery` decides this: a forced relayer without the battery gets an external message
  // too.
  return buildSignerBoc(wallet, transfer, withBattery ? 'internal' : 'external');
}

/** A Ledger sends each message in a transfer of its own, and its wallet pays gas for every one. */
function countTransfers(emulation: Emulation, count: number): Emulation {
  const { trace } = emulation.emulateResult;
  if (!trace) return emulation;
  const { transaction } = trace;
  // The emulated transaction forwards all messages at once, so its forward fees already cover them
  // and must stay out of the multiplication. With 2,000,000 left as gas and 3 messages, 2 ×
  // 2,000,000 is added to `total_fees`.
  const gas = getTransactionFee(transaction) - BigInt(transaction.action_phase?.fwd_fees ?? 0);
  const total_fees = asNanoAmount(BigInt(transaction.total_fees) + gas * BigInt(count - 1));
  const counted = { ...trace, transaction: { ...transaction, total_fees } };
  return { ...emulation, emulateResult: { ...emulation.emulateResult, trace: counted } };
}

/** What the messages would do. When the battery's relay fails, for whatever reason, the indexer is asked. */
export async function emulateSignRaw(
  wallet: Wallet,
  messages: readonly SignRawMessage[],
  withBattery = false,
  forceRelayer = false,
): Promise<Emulation> {
  if (withBattery || forceRelayer) {
    // The catch covers building as well as relaying, so a failed TTL request also leads to the
    // second path.
    const relayed = await buildEstimate(wallet, messages, withBattery)
      .then((boc) => emulateBocWithRelayer(wallet, boc, forceRelayer))
      .catch(() => null);
    if (relayed) return relayed;
  }
  // Built anew, since the first BOC may be internal and carry the battery's TTL. From here on, a
  // failure reaches the caller.
  const boc = await buildEstimate(wallet, messages, false);
  const emulation = await emulateWithAmpleBalance(
    wallet,
    boc,
    BigInt(calculateMessageTransferAmount(messages)),
  );
  return wallet.isLedger ? countTransfers(emulation, messages.length) : emulation;
}
