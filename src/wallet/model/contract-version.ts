/** Newest first: lists of versions, and of wallets added together, keep this order. */
export enum WalletContractVersion {
  v5R1 = 'v5R1',
  v5Beta = 'v5Beta',
  v4R2 = 'v4R2',
  v4R1 = 'v4R1',
  v3R2 = 'v3R2',
  v3R1 = 'v3R1',
  LockupV1 = 'lockup-0.1',
}

export function newestFirst<Item extends { version: WalletContractVersion }>(items: readonly Item[]) {
  const order = Object.values(WalletContractVersion);
  return [...items].sort((one, other) => order.indexOf(one.version) - order.indexOf(other.version));
}

export enum WalletContractFeature {
  /** The network fee of a token transfer can be paid with the token. */
  GASLESS,
  /** A relay can send the wallet's signed messages for it. */
  SIGNED_INTERNALS,
  /** Recurring subscriptions rest on plugins. */
  PLUGINS,
}

type Features = Readonly<Record<WalletContractFeature, boolean>>;

const none: Features = {
  [WalletContractFeature.GASLESS]: false,
  [WalletContractFeature.SIGNED_INTERNALS]: false,
  [WalletContractFeature.PLUGINS]: false,
};
const all: Features = {
  [WalletContractFeature.GASLESS]: true,
  [WalletContractFeature.SIGNED_INTERNALS]: true,
  [WalletContractFeature.PLUGINS]: true,
};

export const WalletContractFeatures: Readonly<Record<WalletContractVersion, Features>> = {
  [WalletContractVersion.v5R1]: all,
  [WalletContractVersion.v5Beta]: all,
  [WalletContractVersion.v4R2]: { ...none, [WalletContractFeature.PLUGINS]: true },
  [WalletContractVersion.v4R1]: none,
  [WalletContractVersion.v3R2]: none,
  [WalletContractVersion.v3R1]: none,
  [WalletContractVersion.LockupV1]: none,
};

/** What wallet names and pickers call a version. */
export function mapContractVersionToName(version: string): string {
  if (version === WalletContractVersion.v5Beta) {
    return 'W5';
  }
  const isKnown = Object.values<string>(WalletContractVersion).includes(version);
  return isKnown ? version : WalletContractVersion.v4R2;
}

/** Finds the version's name that a wallet's name carries. */
export const VERSION_NAME_REGEX = /(lockup-0\.1|v3R1|v3R2|v4R1|W5|v4R2|v5R1)/;
