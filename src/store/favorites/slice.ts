import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { compareAddresses } from '@/wallet/address/helpers';
import { trigger } from '../trigger';

export const DOMAIN_ADDRESS_NOT_FOUND = 'DOMAIN_ADDRESS_NOT_FOUND';

export interface FavoriteAddress {
  name: string;
  address: string;
  /** Kept only when the favourite is named after it. */
  domain?: string;
}

export interface FavoritesState {
  favorites: FavoriteAddress[];
  /** Recent recipients that the user removed from the suggestions. */
  hiddenRecentAddresses: string[];
  /** What each domain resolved to at the last look-up, or `DOMAIN_ADDRESS_NOT_FOUND`. Not stored. */
  updatedDnsAddresses: Partial<Record<string, string>>;
}

const initialState: FavoritesState = { favorites: [], hiddenRecentAddresses: [], updatedDnsAddresses: {} };

/** The exact match comes first: a domain may have moved to the address of another favourite. */
function findMatch(favorites: FavoriteAddress[], { address, domain }: FavoriteAddress) {
  const exact = favorites.findIndex((favorite) => favorite.address === address && favorite.domain === domain);
  if (exact >= 0) return exact;
  return favorites.findIndex(
    (favorite) => favorite.address === address || (domain && favorite.domain === domain),
  );
}

export const { actions: favoritesActions, reducer: favoritesReducer } = createSlice({
  name: 'favorites',
  initialState,
  reducers: {
    loadSuggests: trigger<void>(),

    setFavorites(state, { payload }: PayloadAction<FavoriteAddress[]>) {
      state.favorites = payload;
    },
    updateFavorite({ favorites }, { payload }: PayloadAction<FavoriteAddress>) {
      const index = findMatch(favorites, payload);
      favorites[index >= 0 ? index : favorites.length] = payload;
    },
    deleteFavorite({ favorites }, { payload }: PayloadAction<FavoriteAddress>) {
      const index = findMatch(favorites, payload);
      if (index >= 0) favorites.splice(index, 1);
    },
    /** The domain points to another address now. Unlike `updateFavorite`, it adds nothing and touches no other entry. */
    moveDomain({ favorites }, { payload }: PayloadAction<{ domain: string; address: string }>) {
      for (const favorite of favorites) {
        if (favorite.domain === payload.domain) favorite.address = payload.address;
      }
    },
    updateDnsAddresses(state, { payload }: PayloadAction<Record<string, string>>) {
      Object.assign(state.updatedDnsAddresses, payload);
    },

    setHiddenRecentAddresses(state, { payload }: PayloadAction<string[]>) {
      state.hiddenRecentAddresses = payload;
    },
    hideRecentAddress({ hiddenRecentAddresses }, { payload }: PayloadAction<string>) {
      hiddenRecentAddresses.push(payload);
    },
    restoreHiddenAddress(state, { payload }: PayloadAction<string>) {
      state.hiddenRecentAddresses = state.hiddenRecentAddresses.filter(
        (hidden) => hidden !== payload && !compareAddresses(hidden, payload),
      );
    },
  },
});
