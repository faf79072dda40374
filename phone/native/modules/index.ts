// A file per phone facility. What a file exports, a story reaches as `phone.native.<name>`.
export * as appStore from './app-store';
export * as assets from './assets';
export * as biometry from './biometry';
export * as camera from './camera';
export * as clipboard from './clipboard';
export * as crypto from './crypto';
export * as drawings from './drawings';
export * as files from './files';
export * as keychain from './keychain';
export * as links from './links';
export * as network from './network';
export * as notifications from './notifications';
export * as packages from './packages';
export * as pages from './pages';
export * as storage from './storage';
export * as system from './system';
export * as video from './video';
