import { storage } from '@/platform/system/storage';
import { getTimeSec } from '@/utils/timing/getTimeSec';
import type { Skyvane } from '../indexer/Skyvane';
import { State } from '../state/State';

// Unix time in seconds. What expires on the chain is set and judged by its clock, since a phone's may be wrong.

export type ClockSource = Pick<Skyvane, 'liteserver'>;

/** Seconds for which a transfer is valid. */
export const TRANSFER_TTL = 300;

/** A reply travels for a moment, so the difference is never the same twice. */
const JITTER_SEC = 5;

const phoneClock = new State({ secondsBehind: 0 }).persist({ storage, key: 'phone-clock' });

/** Recalls by how much the phone's clock was wrong when the chain last told its time. */
export const rehydratePhoneClock = () => phoneClock.rehydrate();

/** The phone's clock, corrected by that. Good enough to show and to sign, but no proof that anything has expired. */
export const getCorrectedTime = () => getTimeSec() + phoneClock.data.secondsBehind;

/** What the chain tells now; null without an answer. */
export async function readChainTime({ liteserver }: ClockSource): Promise<number | null> {
  try {
    const { time } = await liteserver.getRawTime({
      headers: { 'Cache-Control': 'no-cache' },
      cache: 'no-cache',
    });
    if (Math.abs(time - getCorrectedTime()) > JITTER_SEC) {
      phoneClock.set({ secondsBehind: time - getTimeSec() });
    }
    return time;
  } catch {
    return null;
  }
}

/** The chain's time, or without an answer the corrected one. */
export const getRawTimeFromLiteserverSafely = async (skyvane: ClockSource): Promise<number> =>
  (await readChainTime(skyvane)) ?? getCorrectedTime();

/** Whether a time is over for the chain, which alone can tell: a phone's clock may have been set since it was asked. */
export const hasPassed = async (skyvane: ClockSource, time: number) =>
  time < (await getRawTimeFromLiteserverSafely(skyvane));

/** The valid-until time of a transfer made now. */
export const getTimeoutFromLiteserverSafely = async (skyvane: ClockSource, ttl: number = TRANSFER_TTL) =>
  (await getRawTimeFromLiteserverSafely(skyvane)) + ttl;
