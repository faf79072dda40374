import { useEffect, useState } from 'react';
import * as v from 'valibot';
import { create, type StoreApi, type UseBoundStore } from 'zustand';
import { owners, type SharedKey } from '@/platform/system/document-owners';
import { storage } from '@/platform/system/storage';
import { registerOpenDocument, withoutErasedAccounts } from '@/wallet/state/erase';
import { type Fields, isRecord, StoredDocument } from '@/wallet/state/StoredDocument';

type Change<State> = Partial<State> | ((state: State) => Partial<State>);

/**
 * Resolves to whether the change was stored. A change made before the first read is applied again to what was read,
 * so derive it from the updater's argument, not from `get()`.
 */
type SetState<State> = (change: Change<State>) => Promise<boolean>;

interface Persistence<State> {
  key: SharedKey;
  /** The fields that are stored. One that the document lacks keeps its default. */
  schema: { [Field in keyof State]?: v.GenericSchema<unknown, State[Field]> };
  /** Changes what is written: for what ends with the run. */
  toStored?(state: State): State;
  version?: number;
  /** Runs when the stored version is another one. The schema checks its result. */
  migrate?(stored: Fields, storedVersion: number): Fields;
}

export type PersistedStore<State> = UseBoundStore<StoreApi<State>> & {
  /** Resolves when the first read has ended, whatever it found. */
  hydrated: Promise<void>;
  /** Reads again, for a document that a background task may have written. */
  rehydrate(): Promise<void>;
};

/** A zustand store kept as `{"state", "version"}` under one key. An unreadable document is never overwritten. */
export function createPersistedStore<State extends object>(
  { key, schema, toStored = (state) => state, version = 0, migrate }: Persistence<State>,
  initialize: (set: SetState<State>, get: () => State) => State,
): PersistedStore<State> {
  const document = new StoredDocument({ storage, key, take });
  const fields = Object.keys(schema);
  const pickStored = (state: object) =>
    Object.fromEntries(Object.entries(state).filter(([field]) => fields.includes(field)));

  /** Changes that storage doesn't hold yet: a read must not undo them. */
  const unsaved = new Set<{ change: Change<State> }>();

  const useStore: UseBoundStore<StoreApi<State>> = create<State>()((_, get) => initialize(set, get));

  const keep = owners[key] === 'accounts' ? withoutErasedAccounts : (state: State) => state;

  function set(change: Change<State>) {
    unsaved.add({ change });
    useStore.setState((state) =>
      keep({ ...state, ...(typeof change === 'function' ? change(state) : change) }),
    );
    return save();
  }

  function take({ state, version: storedVersion }: Fields) {
    if (!isRecord(state)) throw new TypeError(`"${key}" holds no state`);
    const stored = migrate && storedVersion !== version ? migrate(state, Number(storedVersion ?? 0)) : state;
    // The type of `schema` ties each entry to its field.
    const checked = v.parse(v.partial(v.object(schema as v.ObjectEntries)), stored);

    let next = { ...useStore.getState(), ...pickStored(useStore.getInitialState()), ...checked };
    for (const { change } of unsaved) {
      next = { ...next, ...pickStored(typeof change === 'function' ? change(next) : change) };
    }
    useStore.setState(keep(next));
  }

  async function rehydrate() {
    await document.read();
  }

  async function save() {
    try {
      let saved: { change: Change<State> }[] = [];
      await document.write(() => {
        saved = [...unsaved];
        return { state: pickStored(toStored(useStore.getState())), version };
      });
      for (const entry of saved) unsaved.delete(entry);
      return true;
    } catch {
      return false;
    }
  }

  async function erase() {
    unsaved.clear();
    useStore.setState(useStore.getInitialState());
    await document.remove();
  }

  registerOpenDocument(key, { dropErased: () => set({}), erase });
  const hydrated = rehydrate();
  return Object.assign(useStore, { hydrated, rehydrate });
}

/**
 * False until the first read has ended. What keeps the value that it was first drawn with, such as a field, waits for
 * it.
 */
export function useIsHydrated(store: Pick<PersistedStore<unknown>, 'hydrated'>): boolean {
  const [isHydrated, setHydrated] = useState(false);
  useEffect(() => {
    void store.hydrated.then(() => setHydrated(true));
  }, [store]);
  return isHydrated;
}
