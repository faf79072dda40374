/*
 * Plays Android's package installer with files from IndexedDB. `installApk` reads the package's
 * label just as `readPackage` does, then records it in `installed` and shows a note; the running
 * app stays as it is.
 */
import { get } from 'idb-keyval';
import { expo as manifest } from '../../../app.json';
import { addToWindowDevice } from '../window-device/addToWindowDevice';
import { files } from '../window-device/files';
import { showNote } from '../window-device/showNote';
import type { AppPackage, PackageInstaller } from './package-installer';

const installed: AppPackage[] = [];

addToWindowDevice({ installed });

/** The local network's packages say in their first line what Android would find out. */
async function readPackage(path: string): Promise<AppPackage> {
  const file = await get<Blob>(path, files);
  if (!file) throw new Error(`Nothing lies at ${path}`);
  // The label has to end within the first 1000 bytes, since a longer one would be cut short and
  // fail to parse.
  const [label] = (await file.slice(0, 1000).text()).split('\n');
  return JSON.parse(label);
}

export const packageInstaller: PackageInstaller = {
  readRunningApp: async () => ({
    packageName: manifest.android.package,
    version: manifest.version,
    certificates: ['verdane'],
  }),
  readPackage,
  async installApk(path) {
    const update = await readPackage(path);
    installed.push(update);
    showNote(`Android would install ${update.packageName} ${update.version} now`);
  },
};
