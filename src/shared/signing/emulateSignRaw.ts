import { calculateMessageTransferAmount } from '@/utils/amounts/units';
import { buildSignerBoc, loadTerms } from '@/wallet/send/build-boc';
import { type Emulation, emulateBocWithRelayer, emulateWithAmpleBalance } from '@/wallet/send/emulate-boc';
import { parseSignRawMessages, type SignRawMessage } from '@/wallet/transactions/sign-raw';
import type { Wallet } from '@/wallet/Wallet';
import { rebuildMessagesWithCustomPayload } from './rebuildMessagesWithCustomPayload';

async function buildEstimate(wallet: Wallet, messages: readonly SignRawMessage[], withBattery: boolean) {
  const ttl = withBattery ? await wallet.battery.getBatteryTTL() : undefined;
  const [terms, rebuilt] = await Promise.all([
    loadTerms(wallet, ttl || undefined),
    rebuildMessagesWithCustomPayload(messages, wallet),
  ]);
  const transfer = { ...terms, isEstimate: true, messages: parseSignRawMessages(rebuilt) };
  return buildSignerBoc(wallet, transfer, withBattery ? 'internal' : 'external');
}

/** What the messages would do. When the battery's relay fails, for whatever reason, the indexer is asked. */
export async function emulateSignRaw(
  wallet: Wallet,
  messages: readonly SignRawMessage[],
  withBattery = false,
  forceRelayer = false,
): Promise<Emulation> {
  if (withBattery || forceRelayer) {
    const relayed = await buildEstimate(wallet, messages, withBattery)
      .then((boc) => emulateBocWithRelayer(wallet, boc, forceRelayer))
      .catch(() => null);
    if (relayed) return relayed;
  }
  const boc = await buildEstimate(wallet, messages, false);
  return emulateWithAmpleBalance(wallet, boc, BigInt(calculateMessageTransferAmount(messages)));
}
