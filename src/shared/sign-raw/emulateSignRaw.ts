/*
 * Predicts the effect of raw messages by building a signed transfer and having it emulated. With
 * the battery or a forced relayer, the relay is tried first, and a result from it ends the work.
 * Otherwise, or after a failure, a second transfer is built and emulated with the messages' total
 * amount.
 */
import { getTimeoutFromLiteserverSafely } from '@/wallet/proof/chain-clock';
import { type Emulation, emulateBocWithRelayer, emulateWithAmpleBalance } from '@/wallet/send/emulate-boc';
import { getWalletSeqno } from '@/wallet/send/wallet-helpers';
import { parseSignRawMessages, type SignRawMessage } from '@/wallet/transactions/sign-raw';
import { TransactionService } from '@/wallet/transactions/TransactionService';
import type { Wallet } from '@/wallet/Wallet';
import { rebuildMessagesWithCustomPayload } from './rebuildMessagesWithCustomPayload';
import { getTotalAmount } from './request';

async function buildEstimate(wallet: Wallet, messages: readonly SignRawMessage[], withBattery: boolean) {
  // Only the battery brings its own time to live. A zero counts as none, through the `||` below.
  const ttl = withBattery ? await wallet.battery.getBatteryTTL() : undefined;
  const [signer, timeout, seqno, rebuilt] = await Promise.all([
    wallet.signer.getSigner(true),
    getTimeoutFromLiteserverSafely(wallet.skyvane, ttl || undefined),
    getWalletSeqno(wallet),
    rebuildMessagesWithCustomPayload(messages, wallet),
  ]);
  const transfer = { seqno, timeout, messages: parseSignRawMessages(rebuilt) };
  const authType = withBattery ? 'internal' : 'external';
  return TransactionService.createTransfer(wallet.contract, signer, transfer, authType);
}

/** What the messages would do. When the battery's relay fails, for whatever reason, the indexer is asked. */
export async function emulateSignRaw(
  wallet: Wallet,
  messages: readonly SignRawMessage[],
  withBattery = false,
  forceRelayer = false,
): Promise<Emulation> {
  if (withBattery || forceRelayer) {
    // The catch covers the building as well as the relay, so either failure ends as null and falls
    // through.
    const relayed = await buildEstimate(wallet, messages, withBattery)
      .then((boc) => emulateBocWithRelayer(wallet, boc, forceRelayer))
      .catch(() => null);
    if (relayed) return relayed;
  }
  // Built anew, since the relayed one may carry the battery's timeout and internal authentication.
  const boc = await buildEstimate(wallet, messages, false);
  return emulateWithAmpleBalance(wallet, boc, getTotalAmount(messages));
}
