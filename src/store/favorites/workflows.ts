import type { Action } from '@reduxjs/toolkit';
import * as v from 'valibot';
import { batchActions } from '../root-reducer';
import { storedList } from '../storedList';
import { type Trigger, takeLatest, type Workflow } from '../workflows';
import { favoritesActions as actions } from './slice';

export const { read: getFavorites, write: saveFavorites } = storedList(
  'favorites',
  v.object({ name: v.string(), address: v.string(), domain: v.optional(v.string()) }),
);
export const { read: getHiddenRecentAddresses, write: saveHiddenRecentAddresses } = storedList(
  'hidden_addresses',
  v.string(),
);

export function favoritesSaga() {
  /** Changes made before the lists were read, to apply again to what is stored. Null once they are read. */
  let earlyChanges: Action[] | null = [];

  async function load({ dispatch }: Workflow) {
    if (!earlyChanges) return;
    const [favorites, hidden] = await Promise.all([getFavorites(), getHiddenRecentAddresses()]);
    if (!earlyChanges) return;
    const changes = earlyChanges;
    earlyChanges = null;
    dispatch(
      batchActions(actions.setFavorites(favorites), actions.setHiddenRecentAddresses(hidden), ...changes),
    );
  }

  // Both lists are written, so that a change whose own write failed is stored with the next one.
  function saveAfter<Payload>(change: Trigger<Payload> & ((payload: Payload) => Action)) {
    takeLatest(change, async (payload, workflow) => {
      earlyChanges?.push(change(payload));
      await workflow.wait(load(workflow));
      const { favorites, hiddenRecentAddresses } = workflow.getState().favorites;
      await Promise.all([saveFavorites(favorites), saveHiddenRecentAddresses(hiddenRecentAddresses)]);
    });
  }

  takeLatest(actions.loadSuggests, (_, workflow) => load(workflow));
  saveAfter(actions.updateFavorite);
  saveAfter(actions.deleteFavorite);
  saveAfter(actions.updateDnsAddresses);
  saveAfter(actions.hideRecentAddress);
  saveAfter(actions.restoreHiddenAddress);
}
