import { Linking } from 'react-native';
import { storage } from '../storage';

const KEY = 'followed-launch-link';

/** The system reports this link as long as the process runs: scripts that start anew would follow it again. */
export async function forgetLaunchLink(): Promise<void> {
  const url = await Linking.getInitialURL();
  if (url) await storage.setItem(KEY, url);
}

export async function getLaunchLink(): Promise<string | null> {
  const [url, followed] = await Promise.all([Linking.getInitialURL(), storage.getItem(KEY)]);
  if (followed !== null) await storage.removeItem(KEY);
  return url === followed ? null : url;
}
