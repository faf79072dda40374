import { t } from '@/i18n/translator';
import { formatter } from '@/utils/amounts/formatter';
import type { WalletCandidate } from '@/wallet/adding/candidates';
import { Address } from '@/wallet/address/Address';
import { config } from '@/wallet/config/config';
import { WalletContractVersion } from '@/wallet/model/contract-version';

const tags: Partial<Record<WalletContractVersion, string>> = {
  [WalletContractVersion.v5R1]: 'W5',
  [WalletContractVersion.v5Beta]: 'W5 Beta',
};

/** Every wallet that holds something, and the default version. */
export function preselectVersions(candidates: readonly WalletCandidate[]): WalletContractVersion[] {
  const defaultVersion = config.get('default_wallet_version');
  return candidates
    .filter(({ balance, tokens, version }) => BigInt(balance) > 0n || tokens || version === defaultVersion)
    .map(({ version }) => version);
}

export function describeCandidate(
  { address, version, balance, tokens }: WalletCandidate,
  isTestnet: boolean,
) {
  const ton = `${version} · ${formatter.formatNano(balance)} TON`;
  return {
    address: Address.parse(address, { bounceable: false, testOnly: isTestnet }).toShort(),
    tag: tags[version],
    holdings: tokens ? `${ton}, ${t('choose_wallets.tokens')}` : ton,
  };
}
