import { playExpoModules } from '../expo-modules';
import { host } from '../host';
import { later } from '../runtime';
import { readStart } from './files';

// Android's side of updates. The local network's packages say in their first line what Android would find out.

/** The content URIs that its installer was opened with. */
export const installed: string[] = [];

playExpoModules({
  ApkInstall: {
    readRunningApp: () =>
      later(() => ({ packageName: 'com.ver_dane', version: host.appVersion, certificates: ['verdane'] })),
    readPackage: (uri: string) => later(() => JSON.parse(readStart(uri).split('\n')[0])),
    installApk: (contentUri: string) => later(() => void installed.push(contentUri)),
  },
});
