/** The boot service of the network that this build was made for; undefined in a release, which knows its own. */
export type BootAddress = string | undefined;
