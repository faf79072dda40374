import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { links } from '@/platform/system/links';
import { createDeeplinkRouter, type DeeplinkRouter } from './createDeeplinkRouter';
import { takeWaitingLink } from './waiting-link';

interface ListenerHooks {
  /** While this is false, no link is followed. */
  useIsReadyToListen?(): boolean;
  /** Registers the prefixes, the middleware and the handlers. */
  useResolvers?(): void;
}

const DeepLinkingContext = createContext<DeeplinkRouter | null>(null);

export function DeepLinkingProvider({ children, ...hooks }: ListenerHooks & { children?: ReactNode }) {
  const [router] = useState(createDeeplinkRouter);
  return (
    <DeepLinkingContext value={router}>
      <DeeplinkingListener {...hooks} />
      {children}
    </DeepLinkingContext>
  );
}

export function useDeeplinking(): DeeplinkRouter {
  const router = useContext(DeepLinkingContext);
  if (!router) throw new Error('No DeepLinkingProvider');
  return router;
}

/** A component of its own, so that its hooks don't render the app again. */
function DeeplinkingListener(hooks: ListenerHooks) {
  useDeeplinkingListener(hooks);
  return null;
}

/** Outlives the provider, which an error mounts anew: the system goes on reporting the launch URL. */
let isLaunchUrlTaken = false;

/** For the app's root. Android may close the app while its script runs on, and open it again by another link. */
export function useNewLaunchUrl() {
  useEffect(
    () => () => {
      isLaunchUrlTaken = false;
    },
    [],
  );
}

function useDeeplinkingListener({ useIsReadyToListen = () => true, useResolvers = () => {} }: ListenerHooks) {
  const { resolve } = useDeeplinking();
  useResolvers();
  const isReady = useIsReadyToListen();

  useEffect(() => {
    if (!isReady) return;
    const follow = async (url: string) => {
      if (await links.canOpen(url).catch(() => false)) resolve(url);
    };
    const waiting = takeWaitingLink();
    if (waiting !== undefined) {
      // The user has moved on from the link that launched the app.
      isLaunchUrlTaken = true;
      void follow(waiting);
    }
    if (!isLaunchUrlTaken) {
      isLaunchUrlTaken = true;
      links.getInitialUrl().then(
        (url) => url && resolve(url),
        () => {},
      );
    }
    return links.subscribe(follow);
  }, [isReady, resolve]);
}
