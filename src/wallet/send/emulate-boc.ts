import { toNano } from '@ton/core';
import { toBN } from '@/utils/amounts/amount';
import { BatteryError } from '../battery/BatteryManager';
import { config } from '../config/config';
import type { MessageConsequences, Trace, Transaction } from '../indexer/replies/events';
import type { Wallet } from '../Wallet';

export interface Emulation {
  emulateResult: MessageConsequences;
  /** Whether the battery would pay for the message. */
  battery: boolean;
}

/** An account override that lets an emulation assume this balance. */
export const setBalanceForEmulation = (wallet: Wallet, nano: bigint | string | number) => ({
  address: wallet.address.ton.raw,
  balance: BigInt(nano),
});
type AccountOverride = ReturnType<typeof setBalanceForEmulation>;

// A text, since `toNano` of a number would load the locale data at every start.
const SPARE_BALANCE = toNano('2');

export const isRelayEnabled = () => !config.get('disable_battery') && !config.get('disable_battery_send');

/**
 * What a TON transfer or a stake's withdrawal costs beside its amount, in nanotons; negative when more comes back than
 * is spent. The indexer leaves out what it takes for payments, so every other sheet shows `getWholeFee`.
 */
export const getFee = ({ event }: MessageConsequences) => -BigInt(event.extra);

/** All that leaves the wallet and doesn't come back, less the nanotons that the sheet shows as sent. */
export function getWholeFee(emulation: MessageConsequences, shown = 0n): bigint {
  const { event, trace } = emulation;
  // A trace that was cut before what the wallet sends would make that look like a refund.
  return trace?.children.length ? getSpent(event.account.address, trace) - shown : getFee(emulation);
}

function getSpent(owner: string, { transaction, children }: Trace): bigint {
  const isOwn = ({ account }: Transaction) => account.address === owner;
  const fees = isOwn(transaction) ? getTransactionFee(transaction) : 0n;
  return children.reduce((spent, child) => {
    const value = BigInt(child.transaction.in_msg?.value ?? 0);
    const paid = isOwn(transaction) ? value : 0n;
    const received = isOwn(child.transaction) ? value : 0n;
    return spent + paid - received + getSpent(owner, child);
  }, fees);
}

/** The total holds only the validators' share of the forward fees, which is the action phase's total. */
export const getTransactionFee = ({ total_fees, action_phase: actions }: Transaction) =>
  BigInt(total_fees) + BigInt(actions?.fwd_fees ?? 0) - BigInt(actions?.total_fees ?? 0);

/** Falls back to the indexer when the battery can't emulate. Only the indexer takes the overrides. */
export async function emulateBoc(
  wallet: Wallet,
  boc: string,
  params?: readonly AccountOverride[],
  withRelayer = false,
  forceRelayer = false,
): Promise<Emulation> {
  const relayed = withRelayer && (await emulateBocWithRelayer(wallet, boc, forceRelayer).catch(() => null));
  if (relayed) return relayed;
  return {
    emulateResult: await wallet.skyvane.wallet.emulateMessageToWallet({ boc, params }),
    battery: false,
  };
}

/** As if the wallet held more than its messages carry. Else the chain would skip them, and the fee come out too low. */
export const emulateWithAmpleBalance = (wallet: Wallet, boc: string, amount: bigint) =>
  emulateBoc(wallet, boc, [setBalanceForEmulation(wallet, amount + SPARE_BALANCE)]);

/** `forceRelayer` asks an empty battery too: it pays for its own recharge. */
export async function emulateBocWithRelayer(
  { battery }: Wallet,
  boc: string,
  forceRelayer = false,
): Promise<Emulation> {
  if (!isRelayEnabled()) {
    throw new BatteryError('Battery disabled');
  }
  if (!forceRelayer && toBN(battery.state.data.balance).isZero()) {
    throw new BatteryError('Zero balance');
  }
  const { consequences, withBattery } = await battery.emulate(boc);
  return { emulateResult: consequences, battery: withBattery };
}
