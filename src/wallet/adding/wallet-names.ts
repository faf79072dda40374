import { mapContractVersionToName, WalletContractVersion } from '../model/contract-version';
import { DEFAULT_WALLET_STYLE_CONFIG } from '../model/wallet-config';

const escapePattern = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** The highest number that follows the base in any of the names; 0 without one. */
function highestNumber(base: string, names: readonly string[]) {
  const pattern = new RegExp(`${escapePattern(base)} (\\d+)`);
  return Math.max(0, ...names.map((name) => Number(pattern.exec(name)?.[1] ?? 0)));
}

/** "Wallet", "Wallet 2", "Wallet 3"; a gap is never filled. */
export function getNewWalletName(takenNames: readonly string[]) {
  const base = DEFAULT_WALLET_STYLE_CONFIG.name;
  return takenNames.length === 0 ? base : `${base} ${Math.max(highestNumber(base, takenNames), 1) + 1}`;
}

/** A device's first and only account is named after its model; any others are numbered. */
export function getLedgerWalletNames(deviceModel: string, count: number, takenNames: readonly string[]) {
  const last = highestNumber(deviceModel, takenNames) || (takenNames.includes(deviceModel) ? 1 : 0);
  return count === 1 && last === 0
    ? [deviceModel]
    : Array.from({ length: count }, (_, index) => `${deviceModel} ${last + index + 1}`);
}

export const withVersionName = (name: string, version: WalletContractVersion) =>
  `${name} ${mapContractVersionToName(version)}`;

/** The name of a wallet's copy for another contract version. */
export function getCopyName(name: string, version: WalletContractVersion) {
  const base = name.replace(/\s*v\d+R\d+/g, '');
  return version === WalletContractVersion.v5R1 ? base : withVersionName(base, version);
}
