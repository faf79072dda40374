/*
 * Passes links between the phone's system and the app, with some schemes refused before the system
 * sees them.
 */
import { Linking } from 'react-native';
import { assertOpenable } from './assertOpenable';
import { getLaunchLink } from './launch-link';
import type { Links } from './types';

export const links: Links = {
  getInitialUrl: getLaunchLink,
  subscribe(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  canOpen: (url) => Linking.canOpenURL(url),
  async open(url) {
    // Throws inside an async function, so the caller gets a rejection.
    assertOpenable(url);
    await Linking.openURL(url);
  },
  openSettings: () => Linking.openSettings(),
};
