import { type PlainValue, toBN } from '@/utils/amounts/amount';
import { useWallet } from './WalletContext';
import { useWalletSetup } from './wallet-state';

export enum DangerLevel {
  Normal,
  Medium,
  High,
}

const MEDIUM_FROM_TON = 2;
const HIGH_FROM_TON = 20;

/** How urgently the current wallet needs a backup, given its total worth in TON. */
export function useDangerLevel(totalTon: PlainValue): DangerLevel {
  const wallet = useWallet();
  const lastBackupAt = useWalletSetup((setup) => setup.lastBackupAt);

  if (lastBackupAt !== null || !wallet?.isMnemonic) return DangerLevel.Normal;
  if (toBN(totalTon).gte(HIGH_FROM_TON)) return DangerLevel.High;
  return toBN(totalTon).gte(MEDIUM_FROM_TON) ? DangerLevel.Medium : DangerLevel.Normal;
}
