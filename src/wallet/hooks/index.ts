export { type Rates, useRates, useTonPriceUpdater, useWalletCurrency } from './prices';
export { useBiometrySettings, useLockSettings, useUnlockVault } from './security';
export { DangerLevel, useDangerLevel } from './useDangerLevel';
export { useExternalState } from './useExternalState';
export { useWallet, useWallets, WalletContext, WalletProvider } from './WalletContext';
export {
  useActivityList,
  useBalancesState,
  useBatteryState,
  useIsEnabledForBattery,
  useIsInLocalScam,
  useJettons,
  useNftsState,
  useStakingState,
  useTokenApproval,
  useWalletSetup,
  useWalletStatus,
} from './wallet-state';
