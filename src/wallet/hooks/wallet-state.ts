/*
 * Lets components watch the states of the current wallet. A factory turns a getter and an initial
 * record into a hook, which takes the wallet from the context and passes the state it finds to
 * `useExternalState`. When the current wallet changes, the hooks go over to the new wallet's
 * states in the same render.
 */
import type { DependencyList } from 'react';
import { ActivityList } from '../activity/ActivityList';
import { BatteryManager, type BatterySupportedTransaction } from '../battery/BatteryManager';
import { BalancesManager } from '../managers/BalancesManager';
import { JettonsManager } from '../managers/JettonsManager';
import { LocalScamManager } from '../managers/LocalScamManager';
import { NftsManager } from '../managers/NftsManager';
import { StakingManager } from '../managers/StakingManager';
import { TokenApprovalManager } from '../managers/TokenApprovalManager';
import { State } from '../state/State';
import { Wallet } from '../Wallet';
import { type Selector, useExternalState } from './useExternalState';
import { useWallet } from './WalletContext';

/** Makes the hook for one state of the current wallet. Without a wallet it selects from the initial record. */
export function createWalletStateHook<Data extends object>(
  getState: (wallet: Wallet) => State<Data>,
  initialState: Data,
) {
  // Made once per hook and not per render, as a new `State` each time would make
  // `useExternalState` drop its selection and subscribe again.
  const placeholder = new State(initialState);
  // biome-ignore lint/correctness/noComponentHookFactories: called only while modules load
  return function useWalletState<Selection = Data>(
    selector?: Selector<Data, Selection>,
    deps?: DependencyList,
  ) {
    const wallet = useWallet();
    // The getter has to return the same `State` for the same wallet, since the subscription
    // depends on its identity. A selector that changes while `deps` stay equal is ignored until
    // the state or `deps` change.
    return useExternalState(wallet ? getState(wallet) : placeholder, selector, deps);
  };
}

export const useWalletStatus = createWalletStateHook(({ status }) => status, Wallet.INITIAL_STATUS_STATE);
export const useWalletSetup = createWalletStateHook(({ setup }) => setup, Wallet.INITIAL_SETUP_STATE);
export const useBalancesState = createWalletStateHook(
  ({ balances }) => balances.state,
  BalancesManager.INITIAL_STATE,
);
/**
 * `useRates` takes the jettons' rates from here, so they change along with the wallet.
 */
export const useJettons = createWalletStateHook(({ jettons }) => jettons.state, JettonsManager.INITIAL_STATE);
export const useTokenApproval = createWalletStateHook(
  ({ tokenApproval }) => tokenApproval.state,
  TokenApprovalManager.INITIAL_STATE,
);
export const useNftsState = createWalletStateHook(({ nfts }) => nfts.state, NftsManager.INITIAL_STATE);
export const useStakingState = createWalletStateHook(
  ({ staking }) => staking.state,
  StakingManager.INITIAL_STATE,
);
export const useActivityList = createWalletStateHook(
  ({ activityList }) => activityList.state,
  ActivityList.INITIAL_STATE,
);
export const useBatteryState = createWalletStateHook(
  ({ battery }) => battery.state,
  BatteryManager.INITIAL_STATE,
);

/**
 * Holds the marks of all events by id; selecting a single one below spares a row the render when
 * another event is marked.
 */
const useLocalScam = createWalletStateHook(
  ({ localScam }) => localScam.state,
  LocalScamManager.INITIAL_STATE,
);

/** The user's own mark: true for scam, false once they took that back, undefined without one. */
export const useIsInLocalScam = (eventId: string) => useLocalScam((marks) => marks[eventId], [eventId]);

/** Whether the user lets the battery pay for this kind of transaction. */
export const useIsEnabledForBattery = (kind: BatterySupportedTransaction) =>
  useBatteryState(({ supportedTransactions }) => supportedTransactions[kind], [kind]);
