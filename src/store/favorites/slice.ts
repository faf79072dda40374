import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { trigger } from '../trigger';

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
  /** What each domain resolved to at the last look-up, or "DOMAIN_ADDRESS_NOT_FOUND". Not stored. */
  updatedDnsAddresses: Partial<Record<string, string>>;
}

const initialState: FavoritesState = { favorites: [], hiddenRecentAddresses: [], updatedDnsAddresses: {} };

const findMatch = (favorites: FavoriteAddress[], { address, domain }: FavoriteAddress) =>
  favorites.findIndex((favorite) => favorite.address === address || (domain && favorite.domain === domain));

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
    updateDnsAddresses(state, { payload }: PayloadAction<Record<string, string>>) {
      Object.assign(state.updatedDnsAddresses, payload);
    },

    setHiddenRecentAddresses(state, { payload }: PayloadAction<string[]>) {
      state.hiddenRecentAddresses = payload;
    },
    hideRecentAddress({ hiddenRecentAddresses }, { payload }: PayloadAction<string>) {
      hiddenRecentAddresses.push(payload);
    },
    restoreHiddenAddress({ hiddenRecentAddresses }, { payload }: PayloadAction<string>) {
      const index = hiddenRecentAddresses.indexOf(payload);
      if (index >= 0) hiddenRecentAddresses.splice(index, 1);
    },
  },
});
