/*
 * Holds the wallet part of the store and declares the actions that start wallet workflows. The
 * four `set` and `clear` reducers change state; the actions made with `trigger` leave it as it is
 * and merely carry a request to whichever workflow listens for them. Results come back through the
 * callbacks in that request, or through the setters here.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { LegacyWallet } from '@/wallet/legacy/LegacyWallet';
import type { UnlockedVault } from '@/wallet/legacy/Vault';
import { trigger } from '../trigger';
import type {
  ConfirmSendCoinsRequest,
  CreateWalletRequest,
  Outcome,
  RemovalRequest,
  RestoreWalletRequest,
  SendCoinsRequest,
  UnlockRequest,
} from './requests';

/**
 * The `LegacyWallet` is a live object and the requests carry functions, so neither this state nor
 * these actions can be treated as plain serializable data.
 */
export interface WalletState {
  /** The phrase of a wallet being created or imported. In memory only. */
  generatedVault: UnlockedVault | null;
  /** Mirrors the engine's current wallet, as `address` does. */
  wallet: LegacyWallet | null;
  /** Friendly and bounceable. */
  address: { ton?: string };
}

const initialState: WalletState = { generatedVault: null, wallet: null, address: {} };

export const { actions: walletActions, reducer: walletReducer } = createSlice({
  name: 'wallet',
  initialState,
  reducers: {
    setGeneratedVault(state, { payload }: PayloadAction<UnlockedVault>) {
      state.generatedVault = payload;
    },
    clearGeneratedVault(state) {
      state.generatedVault = null;
    },
    setWallet(state, { payload }: PayloadAction<LegacyWallet | null>) {
      state.wallet = payload;
    },
    // Merges instead of replacing: a payload without `ton` leaves the earlier address in place.
    setAddress(state, { payload }: PayloadAction<WalletState['address']>) {
      Object.assign(state.address, payload);
    },

    generateVault: trigger<void>(),
    restoreWallet: trigger<RestoreWalletRequest>(),
    createWallet: trigger<CreateWalletRequest>(),
    cleanWallet: trigger<RemovalRequest>(),
    toggleBiometry: trigger<{ isEnabled: boolean; onFail(): void }>(),
    walletGetUnlockedVault: trigger<UnlockRequest | undefined>(),
    confirmSendCoins: trigger<ConfirmSendCoinsRequest>(),
    sendCoins: trigger<SendCoinsRequest>(),
    deployWallet: trigger<Outcome>(),
  },
});
