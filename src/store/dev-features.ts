/*
 * Holds the developer switches and a language override, both stored. Components read a flag
 * through `useDevFeatureEnabled`, other code through `isDevFeatureEnabled`, and both treat a
 * missing flag as off.
 */
import * as v from 'valibot';
import { restartApp } from '@/platform/system/restart';
import { createPersistedStore } from './createPersistedStore';

export enum DevFeature {
  /** The browser opens pages over http. */
  UseHttpProtocol = 'UseHttpProtocol',
  /** No switch, but a marker: the stories about W5 wallets have been closed once. */
  W5StoriesShown = 'W5StoriesShown',
}

interface DevFeaturesToggle {
  /** An absent flag is off. */
  devFeatures: Partial<Record<string, boolean>>;
  devLanguage: string | null;
  actions: {
    toggleFeature(feature: DevFeature): void;
    /** Restarts the app. */
    setDevLanguage(language: string | null): Promise<void>;
  };
}

export const useDevFeaturesToggle = createPersistedStore<DevFeaturesToggle>(
  {
    key: 'devFeaturesToggle2',
    schema: { devFeatures: v.record(v.string(), v.boolean()), devLanguage: v.nullable(v.string()) },
  },
  (set) => ({
    devFeatures: { [DevFeature.UseHttpProtocol]: false, [DevFeature.W5StoriesShown]: false },
    devLanguage: null,
    actions: {
      // Flips the value in the updater's argument, so a toggle made before the first read flips
      // the stored flag, not the default. A missing flag turns on.
      toggleFeature: (feature) =>
        set(({ devFeatures }) => ({ devFeatures: { ...devFeatures, [feature]: !devFeatures[feature] } })),
      // The restart waits for the write and is skipped if that failed, since the new run would
      // start with the old language.
      async setDevLanguage(devLanguage) {
        if (await set({ devLanguage })) void restartApp();
      },
    },
  }),
);

/**
 * Reads the flag once; a component that uses it isn't drawn again when the flag changes.
 */
export const isDevFeatureEnabled = (feature: DevFeature) =>
  useDevFeaturesToggle.getState().devFeatures[feature] ?? false;

export const useDevFeatureEnabled = (feature: DevFeature) =>
  useDevFeaturesToggle(({ devFeatures }) => devFeatures[feature] ?? false);
