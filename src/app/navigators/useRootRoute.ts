/*
 * Derives the bottom screen from the wallets, the migration and the lock, and renders again when
 * one of these subscriptions changes.
 */
import { useAppSelector } from '@/store/hooks';
import { isUnlockedSelector } from '@/store/selectors';
import { useExternalState } from '@/wallet/hooks/useExternalState';
import { vd } from '@/wallet/vd';
import type { RootRoute } from './MainStack';

/** Which screen lies at the bottom of the main stack. */
export function useRootRoute(): RootRoute {
  const hasWallet = useExternalState(vd.walletsSnapshot, ({ wallet }) => wallet !== undefined);
  const isMigrated = useExternalState(vd.migrationStore, ({ isMigrated }) => isMigrated);
  const isUnlocked = useAppSelector(isUnlockedSelector);

  // A wallet outranks the migration: once there is one, only the lock decides, even if migration
  // data remains.
  if (hasWallet) return isUnlocked ? 'Tabs' : 'MainAccessConfirmation';
  return vd.migrationData && !isMigrated ? 'MigrationStack' : 'Start';
}
