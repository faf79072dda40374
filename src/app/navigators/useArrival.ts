import { useEffect } from 'react';
import { navigate } from '@/navigation/helpers';
import { DevComponents } from '@/navigation/routes/names';
import { startPage } from '@/platform/system/start-page';
import { useAppDispatch } from '@/store/hooks';
import { mainActions } from '@/store/main/slice';
import { useRootRoute } from './useRootRoute';

const SETTLING_MS = 500;

/** Only the developers' pages: no address may lead to any other screen. */
const devPage = Object.values(DevComponents).find((name) => name === startPage);

/** Lets in what waits for the user to be past the lock and the migration: the start page, links, notifications. */
export function useArrival(isNavigationReady: boolean): void {
  const root = useRootRoute();
  const dispatch = useAppDispatch();
  const hasArrived = isNavigationReady && (root === 'Tabs' || root === 'Start');

  useEffect(() => {
    if (!hasArrived) return;
    if (devPage) navigate(devPage);
    const timer = setTimeout(() => dispatch(mainActions.mainStackInited()), SETTLING_MS);
    return () => clearTimeout(timer);
  }, [hasArrived, dispatch]);
}
