import { requireNativeModule } from 'expo';
import { File } from 'expo-file-system';

export interface AppPackage {
  packageName: string;
  version: string;
  /** Of those who signed it: SHA-256 in hex, sorted. */
  certificates: readonly string[];
}

/** Only on Android. */
export interface PackageInstaller {
  readRunningApp(): Promise<AppPackage>;
  /** Rejects if the file is no package, or not as its makers signed it. */
  readPackage(path: string): Promise<AppPackage>;
  /** Opens the system's installer, which asks the user. */
  installApk(path: string): Promise<void>;
}

/** Written in Kotlin, in `modules/apk-install`. */
interface ApkInstall {
  readRunningApp(): Promise<AppPackage>;
  readPackage(fileUri: string): Promise<AppPackage>;
  /** Other apps read a file only by its content URI. */
  installApk(contentUri: string): Promise<void>;
}

const native = () => requireNativeModule<ApkInstall>('ApkInstall');

export const packageInstaller: PackageInstaller = {
  readRunningApp: async () => native().readRunningApp(),
  readPackage: async (path) => native().readPackage(path),
  installApk: async (path) => native().installApk(new File(path).contentUri),
};
