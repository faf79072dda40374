/*
 * Numbers the wallet contract versions for use in code, and translates the version named in a
 * wallet's record into that number.
 */
import { WalletContractVersion } from '../model/contract-version';

/**
 * The first member is 0, so a truthiness check would take v3R1 for a missing version.
 */
export enum WalletVersion {
  v3R1,
  v3R2,
  v4R1,
  v4R2,
  LockupV1,
  v5Beta,
  v5R1,
}

/** From how a wallet's record names its version. */
export const contractVersionsMap: Readonly<Record<WalletContractVersion, WalletVersion>> = {
  [WalletContractVersion.v5R1]: WalletVersion.v5R1,
  [WalletContractVersion.v5Beta]: WalletVersion.v5Beta,
  [WalletContractVersion.v4R2]: WalletVersion.v4R2,
  [WalletContractVersion.v4R1]: WalletVersion.v4R1,
  [WalletContractVersion.v3R2]: WalletVersion.v3R2,
  [WalletContractVersion.v3R1]: WalletVersion.v3R1,
  [WalletContractVersion.LockupV1]: WalletVersion.LockupV1,
};
