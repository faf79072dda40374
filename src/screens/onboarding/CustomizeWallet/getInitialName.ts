import { VERSION_NAME_REGEX } from '@/wallet/model/contract-version';
import type { WalletConfig } from '@/wallet/model/wallet-config';

/** Wallets that are named together share a name; the engine gives each its suffix back. */
export function getInitialName({ name, ledger }: Pick<WalletConfig, 'name' | 'ledger'>, walletCount: number) {
  if (walletCount <= 1) return name;
  return ledger?.deviceModel ?? name.replace(VERSION_NAME_REGEX, '').trim();
}
