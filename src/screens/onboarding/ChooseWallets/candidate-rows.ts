/*
 * Turns wallet candidates into what the chooser needs: the versions ticked at the start and the
 * texts of a row. The version serves as the row's key, so the chosen keys are themselves the
 * versions to import.
 */
import { describeHoldings } from '@/shared/wallets/describeHoldings';
import type { WalletCandidate } from '@/wallet/adding/candidates';
import { Address } from '@/wallet/address/Address';
import { config } from '@/wallet/config/config';
import { WalletContractVersion } from '@/wallet/model/contract-version';

/**
 * Versions that aren't listed get an undefined tag.
 */
const tags: Partial<Record<WalletContractVersion, string>> = {
  [WalletContractVersion.v5R1]: 'W5',
  [WalletContractVersion.v5Beta]: 'W5 Beta',
};

/** Every wallet that holds something, and the default version. */
export function preselectVersions(candidates: readonly WalletCandidate[]): WalletContractVersion[] {
  // This version is ticked even when empty, provided it is among the candidates. Others need a
  // balance above zero or tokens.
  const defaultVersion = config.get('default_wallet_version');
  return candidates
    .filter(({ balance, tokens, version }) => BigInt(balance) > 0n || tokens || version === defaultVersion)
    .map(({ version }) => version);
}

export const describeCandidate = (candidate: WalletCandidate, isTestnet: boolean) => ({
  key: candidate.version,
  address: Address.parse(candidate.address, { bounceable: false, testOnly: isTestnet }).toShort(),
  tag: tags[candidate.version],
  holdings: `${candidate.version} · ${describeHoldings(candidate)}`,
});
