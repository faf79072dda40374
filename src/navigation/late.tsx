import { useModalBehavior } from '@verdane/uikit';
import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { interactions } from '@/platform/system/interactions';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { LoadingSheet } from './LoadingSheet';
import type { CheckedProps } from './route-tree';

const prefetchQueue: (() => Promise<unknown>)[] = [];

type Late<Export> = Export extends ComponentType<infer Props> ? (props: Props) => ReactNode : never;

/** The callbacks through which an opener learns that its sheet or page has gone. */
interface CloseCallbacks {
  onClose?(): void;
  onDismiss?(): void;
}

/**
 * A component whose module loads when it is first drawn or, with `prefetch`, once the first screen stands.
 * Not `React.lazy`: that keeps a failure for good, and Suspense holds a fallback for 300 ms.
 */
export function late<Module, Name extends keyof Module>(
  importModule: () => Promise<Module>,
  name: Name,
  options?: { prefetch: boolean },
): Late<Module[Name]>;
export function late(
  importModule: () => Promise<Record<string, ComponentType<CheckedProps>>>,
  name: string,
  options?: { prefetch: boolean },
): ComponentType<CheckedProps> {
  let loaded: ComponentType<CheckedProps> | undefined;
  const load = async () => {
    loaded ??= (await importModule())[name];
  };
  if (options?.prefetch) prefetchQueue.push(load);

  // biome-ignore lint/correctness/noComponentHookFactories: called once per component, while modules load
  return function LateComponent(props: CloseCallbacks) {
    const [{ Component, failure }, setState] = useState<{ Component: typeof loaded; failure?: unknown }>({
      Component: loaded,
    });

    useEffect(() => {
      if (Component) return;
      load().then(
        () => setState({ Component: loaded }),
        (error) => setState({ Component: undefined, failure: error }),
      );
    }, [Component]);

    // A component that was never drawn can't tell its opener that it has gone.
    const answerUndrawn = useEffectEvent(() => {
      if (!Component) (props.onClose ?? props.onDismiss)?.();
    });
    useEffect(() => () => answerUndrawn(), []);

    if (failure) throw failure;
    return Component ? <Component {...props} /> : <Loading />;
  };
}

/** Loads what is likely to be opened next, one script after the other. */
export async function prefetchScreens(): Promise<void> {
  for (const load of prefetchQueue.splice(0)) {
    // A phone has every script at hand, and would run them all in one go. Taps and animations come between.
    await new Promise<void>((resolve) => void interactions.runAfter(resolve));
    // Opening the screen tries again, and reports the failure.
    await load().catch(() => {});
  }
}

/** A screen stays blank meanwhile. */
function Loading() {
  return useModalBehavior() === 'sheet' && <LoadingSheet />;
}
