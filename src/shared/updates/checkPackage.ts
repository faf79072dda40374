import { downloads } from '@/platform/system/downloads';
import { packageInstaller } from '@/platform/system/package-installer';

interface Offer {
  version: string;
  /** In bytes. */
  size?: number;
}

class WrongPackageError extends Error {
  override name = 'WrongPackageError';
}

/**
 * Throws unless the file is the offered version of this very app, whole and signed by its makers. Android would
 * refuse a stranger's update of this app, but install their other apps.
 */
export async function checkPackage(path: string, { version, size }: Offer): Promise<void> {
  const actualSize = await downloads.getSize(path);
  if (size !== undefined && actualSize !== size) {
    throw new WrongPackageError(`${actualSize} bytes instead of ${size}`);
  }
  const [update, running] = await Promise.all([
    packageInstaller.readPackage(path),
    packageInstaller.readRunningApp(),
  ]);
  const wrong =
    (update.version !== version && 'version') ||
    (update.packageName !== running.packageName && 'package name') ||
    (String(update.certificates) !== String(running.certificates) && 'certificates');
  if (wrong) throw new WrongPackageError(`Another ${wrong}`);
}
