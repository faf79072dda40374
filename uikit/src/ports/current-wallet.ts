/** What the kit needs to know of the wallet on screen. */
export interface KitWallet {
  isTestnet: boolean;
  isWatchOnly: boolean;
}

let readWallet: () => KitWallet | null = () => null;

/** Called once at start-up, before the first render. */
export function provideCurrentWallet(read: () => KitWallet | null) {
  readWallet = read;
}

export function getCurrentWallet(): KitWallet | null {
  return readWallet();
}
