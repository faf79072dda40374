import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { Address } from '@/wallet/address/Address';
import { DNS } from '@/wallet/address/DNS';
import { compareAddresses } from '@/wallet/address/helpers';
import { trigger } from '../trigger';

export const DOMAIN_ADDRESS_NOT_FOUND = 'DOMAIN_ADDRESS_NOT_FOUND';

export interface FavoriteAddress {
  name: string;
  address: string;
  /** The favourite was saved under it, or it led to the saved address. The favourite follows it. */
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

/** The favourite's domain, or what its name may turn out to be. The look-ups ask mainnet, so there is none on testnet. */
export function findDomain({ name, address, domain }: FavoriteAddress): string | undefined {
  if (!Address.isValid(address) || Address.isTestnet(address)) return undefined;
  return domain ?? (DNS.isValid(name) ? name.toLowerCase() : undefined);
}

/**
 * A name proves to be the address's domain by leading there. Until then it moves nothing: a user may call their own
 * deposit address "okx.ton", which is a stranger's domain.
 */
function followDomain(favorite: FavoriteAddress, resolved: FavoritesState['updatedDnsAddresses']) {
  const domain = findDomain(favorite);
  const current = domain && resolved[domain];
  if (!current || !Address.isValid(current)) return favorite;
  if (Address.compare(current, favorite.address)) return { ...favorite, domain };
  return favorite.domain ? { ...favorite, address: Address.parse(current).toFriendly() } : favorite;
}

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
      state.favorites = payload.map((favorite) => followDomain(favorite, state.updatedDnsAddresses));
    },
    updateFavorite({ favorites, updatedDnsAddresses }, { payload }: PayloadAction<FavoriteAddress>) {
      const favorite = followDomain(payload, updatedDnsAddresses);
      const index = findMatch(favorites, { ...favorite, address: payload.address });
      favorites[index >= 0 ? index : favorites.length] = favorite;
    },
    deleteFavorite({ favorites }, { payload }: PayloadAction<FavoriteAddress>) {
      const index = findMatch(favorites, payload);
      if (index >= 0) favorites.splice(index, 1);
    },
    /** Takes the favourites along. Unlike `updateFavorite`, it adds none and touches no other entry. */
    updateDnsAddresses(state, { payload }: PayloadAction<Record<string, string>>) {
      Object.assign(state.updatedDnsAddresses, payload);
      for (const favorite of state.favorites) Object.assign(favorite, followDomain(favorite, payload));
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
