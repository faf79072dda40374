/*
 * Wraps its children in the deep link provider and hands it two hooks, one for the resolvers and
 * one that reads from the store whether the main stack is initialised.
 */
import type { ReactNode } from 'react';
import { useAppSelector } from '@/store/hooks';
import { DeepLinkingProvider } from '../links/DeepLinkingProvider';
import { useDeeplinkingResolvers } from '../links/useDeeplinkingResolvers';

/**
 * Subscribes to the flag, so a component that calls it renders again when the flag changes.
 */
const useDeeplinkingIsReady = () => useAppSelector(({ main }) => main.isMainStackInited);

/** What needs navigation, around all screens, pages and sheets. */
export function ProvidersWithNavigation({ children }: { children: ReactNode }) {
  return (
    <DeepLinkingProvider useIsReadyToListen={useDeeplinkingIsReady} useResolvers={useDeeplinkingResolvers}>
      {children}
    </DeepLinkingProvider>
  );
}
