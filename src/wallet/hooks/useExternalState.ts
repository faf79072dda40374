import { type DependencyList, useMemo, useSyncExternalStore } from 'react';
import type { State } from '../state/State';

export type Selector<Data, Selection> = (data: Data) => Selection;

/** Runs the selector once for each record, so that a selection keeps its identity between renders. */
function selectFrom<Data extends object>(state: State<Data>, selector?: Selector<Data, unknown>) {
  let last: { data: Data; selection: unknown } | undefined;
  return () => {
    const { data } = state;
    if (last?.data !== data) last = { data, selection: selector ? selector(data) : data };
    return last.selection;
  };
}

/**
 * Watches a state, and renders again when the selection is no longer the identical value. A selector that reads
 * props or other hooks' results names them in `deps`.
 */
export function useExternalState<Data extends object, Selection = Data>(
  state: State<Data>,
  selector?: Selector<Data, Selection>,
  deps: DependencyList = [],
): Selection {
  // biome-ignore lint/correctness/useExhaustiveDependencies: `deps` stands for the selector
  const getSelection = useMemo(() => selectFrom(state, selector), [state, ...deps]);
  // Without a selector, `Selection` is `Data`.
  return useSyncExternalStore(state.subscribe, getSelection) as Selection;
}
