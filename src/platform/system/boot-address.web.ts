import type { BootAddress } from './boot-address';

const { protocol, hostname, origin } = window.location;

// The local network serves the built app itself; in development the bundler does, with the local network beside it.
export const bootAddress: BootAddress =
  process.env.EXPO_PUBLIC_BOOT_URL || (__DEV__ ? `${protocol}//${hostname}:8080` : origin);
