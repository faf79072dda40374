/*
 * Holds the app-wide state behind startup, the lock, notices, the log and the accent. Most
 * reducers change it directly, while `init` and `loadNotifications` start workflows that bring
 * their results back through setters such as `setNotifications`. `addLog` and `hideNotification`
 * do both: the reducer changes what is in memory, and a workflow takes care of storage.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { AccentKey } from '@/legacy-uikit/theme/accents';
import { trigger } from '../trigger';
import type { LogEntry, ServiceNotification } from './storage';

const MAX_LOG_ENTRIES = 1000;

export interface MainState {
  /** The engine is starting, and no screen shows yet. */
  isInitiating: boolean;
  /** Hosts whose requests are failing now. */
  badHosts: string[];
  isBadHostsDismissed: boolean;
  internalNotifications: ServiceNotification[];
  /** The first screen has settled. Links and opened notifications wait for it. */
  isMainStackInited: boolean;
  /** Newest first. */
  logs: LogEntry[];
  /** The user has passed the lock screen, or no lock applies. Never reset. */
  isUnlocked: boolean;
  accent: AccentKey;
  /** The selected diamond's image, shown in place of the TON icon. */
  tonCustomIcon: string | null;
}

const initialState: MainState = {
  isInitiating: true,
  badHosts: [],
  isBadHostsDismissed: false,
  internalNotifications: [],
  isMainStackInited: false,
  logs: [],
  isUnlocked: false,
  accent: AccentKey.default,
  tonCustomIcon: null,
};

export const { actions: mainActions, reducer: mainReducer } = createSlice({
  name: 'main',
  initialState,
  reducers: {
    init: trigger<void>(),
    endInitiating(state) {
      state.isInitiating = false;
    },
    mainStackInited(state) {
      state.isMainStackInited = true;
    },
    setUnlocked(state, { payload }: PayloadAction<boolean>) {
      state.isUnlocked = payload;
    },

    updateBadHosts(state, { payload }: PayloadAction<string[]>) {
      // An equal list must not undo a dismissal. The comparison includes order, so ['b', 'a']
      // after ['a', 'b'] counts as a change and brings the notice back.
      if (JSON.stringify(payload) === JSON.stringify(state.badHosts)) return;
      state.badHosts = payload;
      state.isBadHostsDismissed = false;
    },
    dismissBadHosts(state) {
      state.isBadHostsDismissed = true;
    },

    loadNotifications: trigger<void>(),
    setNotifications(state, { payload }: PayloadAction<ServiceNotification[]>) {
      state.internalNotifications = payload;
    },
    hideNotification({ internalNotifications }, { payload }: PayloadAction<ServiceNotification>) {
      const index = internalNotifications.findIndex(({ id }) => id === payload.id);
      // An unknown id gives -1, and splice(-1, 1) would remove the last notice instead of none.
      if (index >= 0) internalNotifications.splice(index, 1);
    },

    setAccent(state, { payload }: PayloadAction<AccentKey>) {
      state.accent = payload;
    },
    setTonCustomIcon(state, { payload }: PayloadAction<string | null>) {
      state.tonCustomIcon = payload;
    },

    addLog: {
      // The time is read here because a reducer has to give the same result for the same action.
      prepare: ({ log, trace, screen }: { log: unknown } & Pick<LogEntry, 'trace' | 'screen'>) => ({
        payload: { ts: Date.now(), trace, payload: log, screen },
      }),
      reducer(state, { payload }: PayloadAction<LogEntry>) {
        state.logs = [payload, ...state.logs].slice(0, MAX_LOG_ENTRIES);
      },
    },
    setLogs(state, { payload }: PayloadAction<LogEntry[]>) {
      // Entries of this run come first in a merged list, so 3 new ones before 1000 saved ones push
      // out the 3 oldest.
      state.logs = payload.slice(0, MAX_LOG_ENTRIES);
    },
  },
});
