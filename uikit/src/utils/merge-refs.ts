import { type Ref, type RefCallback, useCallback } from 'react';

type PossibleRef<Instance> = Ref<Instance> | undefined;

/** One ref that hands its instance on to all the given ones. */
export function mergeRefs<Instance>(...refs: PossibleRef<Instance>[]): RefCallback<Instance> {
  return (instance) => {
    for (const ref of refs) {
      if (typeof ref === 'function') ref(instance);
      else if (ref) ref.current = instance;
    }
  };
}

/** Stays the same for as long as the given refs do. */
export function useMergeRefs<Instance>(...refs: PossibleRef<Instance>[]): RefCallback<Instance> {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the refs themselves are the dependencies
  return useCallback(mergeRefs(...refs), refs);
}
