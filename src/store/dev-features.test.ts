/*
 * Tests that the flags survive in storage, using the app's one shared store, which has to read
 * again to see the document written here.
 */
import { storage } from '@/platform/system/storage';
import { DevFeature, isDevFeatureEnabled, useDevFeaturesToggle } from './dev-features';

const KEY = 'devFeaturesToggle2';

test('a stored map replaces the initial one, and a toggle is stored', async () => {
  const state = { devFeatures: { UseHttpProtocol: true }, devLanguage: null };
  await storage.setItem(KEY, JSON.stringify({ state, version: 0 }));
  await useDevFeaturesToggle.rehydrate();
  // The stored map lacks `W5StoriesShown`, which therefore reads as off.
  expect(Object.values(DevFeature).map(isDevFeatureEnabled)).toEqual([true, false]);

  await useDevFeaturesToggle.getState().actions.toggleFeature(DevFeature.W5StoriesShown);
  expect(JSON.parse((await storage.getItem(KEY)) ?? '').state).toEqual({
    devFeatures: { UseHttpProtocol: true, W5StoriesShown: true },
    devLanguage: null,
  });
});
