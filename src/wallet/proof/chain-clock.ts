import { getTimeSec } from '@/utils/getTimeSec';
import type { Skyvane } from '../indexer/Skyvane';
import { TransactionService } from '../transactions/TransactionService';

export type ClockSource = Pick<Skyvane, 'liteserver'>;

/** The chain's Unix time in seconds, since a phone's clock may be wrong; the phone's if the indexer doesn't answer. */
export async function getRawTimeFromLiteserverSafely({ liteserver }: ClockSource): Promise<number> {
  try {
    const { time } = await liteserver.getRawTime({
      headers: { 'Cache-Control': 'no-cache' },
      cache: 'no-cache',
    });
    return time;
  } catch {
    return getTimeSec();
  }
}

/** The valid-until time of a transfer made now. */
export async function getTimeoutFromLiteserverSafely(
  skyvane: ClockSource,
  ttl: number = TransactionService.TTL,
): Promise<number> {
  return (await getRawTimeFromLiteserverSafely(skyvane)) + ttl;
}
