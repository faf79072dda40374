/*
 * Turns the end of a validation cycle into a countdown, with `getCountdown` doing the arithmetic
 * and the hook supplying a fresh corrected time.
 */
import { useEffect, useState } from 'react';
import { getCorrectedTime } from '@/wallet/proof/chain-clock';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The time left of a validation cycle, given in Unix seconds. */
export function getCountdown(cycleEnd: number, now: number) {
  const left = Math.max(0, Math.floor(cycleEnd - now));
  // With 93784 seconds left, `hours` is 26: `duration` says 1 day, 2 hours, 3 minutes and 4
  // seconds, while `formattedDuration` keeps the days in the hours, as 26:03:04.
  const hours = Math.floor(left / 3600);
  const minutes = Math.floor(left / 60) % 60;
  const seconds = left % 60;
  return {
    isCooldown: now > cycleEnd,
    duration: { days: Math.floor(hours / 24), hours: hours % 24, minutes, seconds },
    formattedDuration: `${hours}:${twoDigits(minutes)}:${twoDigits(seconds)}`,
  };
}

/** The countdown, ticking every second while it is active. */
export function useStakingCycle(cycleEnd: number, isActive = true) {
  const [now, setNow] = useState(getCorrectedTime);
  useEffect(() => {
    if (!isActive) return;
    const tick = () => setNow(getCorrectedTime());
    // The stored time may be old after an inactive spell, and the interval first fires a second
    // later.
    tick();
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [isActive]);
  return getCountdown(cycleEnd, now);
}
