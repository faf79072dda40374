import type { BootAddress } from './types';

/** A phone can't guess where the local network runs, so whoever builds for it says so. */
export const bootAddress: BootAddress = process.env.EXPO_PUBLIC_BOOT_URL || undefined;
