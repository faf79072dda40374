import { useEffect } from 'react';
import { navigate } from '@/navigation/helpers';
import { DevComponents } from '@/navigation/routes/names';
import { startPage } from '@/platform/system/start-page';
import { getAttachScreenFromStorage } from '@/screens/dev/AttachScreenProvider';
import { useAppDispatch } from '@/store/hooks';
import { mainActions } from '@/store/main/slice';
import { useRootRoute } from './useRootRoute';

const SETTLING_MS = 500;

/** Only the developers' pages: no address may lead to any other screen. */
const findDevPage = (name?: string) => Object.values(DevComponents).find((page) => page === name);

/** The page that was asked for, else the one that a developer has attached. Going back leads to the first screen. */
async function openDevPage() {
  const attached = await getAttachScreenFromStorage();
  const attachedPage = attached && (findDevPage(attached) ?? DevComponents.DevComponentList);
  const page = findDevPage(startPage) || attachedPage;
  if (page) navigate(page);
}

/** Lets in what waits for the user to be past the lock and the migration: the start page, links, notifications. */
export function useArrival(isNavigationReady: boolean): void {
  const root = useRootRoute();
  const dispatch = useAppDispatch();
  const hasArrived = isNavigationReady && (root === 'Tabs' || root === 'Start');

  useEffect(() => {
    if (!hasArrived) return;
    void openDevPage();
    const timer = setTimeout(() => dispatch(mainActions.mainStackInited()), SETTLING_MS);
    return () => clearTimeout(timer);
  }, [hasArrived, dispatch]);
}
