/** The boot service of the network that this build was made for; undefined in a release, which knows its own. */
export type BootAddress = string | undefined;

/** A phone can't guess where the local network runs, so whoever builds for it says so. */
export const bootAddress: BootAddress = process.env.EXPO_PUBLIC_BOOT_URL || undefined;
