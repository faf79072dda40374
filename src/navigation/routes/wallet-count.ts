let readCount = () => 0;

/** Tells how many wallets the app holds. Called once at start-up, before the first screen. */
export function provideWalletCount(read: () => number): void {
  readCount = read;
}

export const getWalletCount = (): number => readCount();
