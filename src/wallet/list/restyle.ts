import { mapContractVersionToName } from '../model/contract-version';
import type { WalletConfig } from '../model/wallet-config';

export type WalletStyle = Partial<Pick<WalletConfig, 'name' | 'color' | 'emoji'>>;

/** What tells a wallet from the others that were added with it. */
function getSuffix({ name, version, ledger }: WalletConfig) {
  if (!ledger) return mapContractVersionToName(version);
  return /\d+$/.exec(name)?.[0] ?? String(ledger.accountIndex + 1);
}

/** Wallets that are renamed together each keep a suffix of their own. */
export function restyle(record: WalletConfig, style: WalletStyle, isOneOfSeveral: boolean): WalletConfig {
  const { name, color = record.color, emoji = record.emoji } = style;
  const newName = name !== undefined && isOneOfSeveral ? `${name} ${getSuffix(record)}` : name;
  return { ...record, name: newName ?? record.name, color, emoji };
}
