/*
 * Picks values from the root state. Each selector returns a stored reference or a constant, so
 * `useSelector` can tell by identity that nothing changed.
 */
import { AccentKey } from '@/legacy-uikit/theme/accents';
import type { RootState } from './root-reducer';

/**
 * Hands out the whole slice, so a component that uses it rerenders on any change there, even a new
 * log entry.
 */
export const mainSelector = ({ main }: RootState) => main;
export const isInitiatingSelector = ({ main }: RootState) => main.isInitiating;
export const isUnlockedSelector = ({ main }: RootState) => main.isUnlocked;
export const customIconSelector = ({ main }: RootState) => main.tonCustomIcon;
/**
 * The stored accent, whether or not there is a wallet.
 */
export const _accentSelector = ({ main }: RootState) => main.accent;

// Accent and icon come from a wallet's NFT, so without a wallet the defaults apply.
export const accentSelector = ({ main, wallet }: RootState) =>
  wallet.wallet ? main.accent : AccentKey.default;
export const accentTonIconSelector = ({ main, wallet }: RootState) =>
  wallet.wallet ? main.tonCustomIcon : null;

export const walletWalletSelector = ({ wallet }: RootState) => wallet.wallet;
export const walletGeneratedVaultSelector = ({ wallet }: RootState) => wallet.generatedVault;

export const favoritesSelector = ({ favorites }: RootState) => favorites;
