/*
 * Turns the wallets found on a Ledger into choices keyed by account index, and hands the picked
 * ones to onDone. The address shown is the short, non-bounceable form; onDone gets the wallets
 * just as they came in.
 */
import { ChooseAccounts } from '@/shared/wallets/ChooseAccounts';
import { describeHoldings } from '@/shared/wallets/describeHoldings';
import type { Routes } from '@/utils/routes';
import { Address } from '@/wallet/address/Address';
import { addWithLoader } from '../addWithLoader';

export function ChooseLedgerWallets({ walletsInfo, onDone }: Routes['ChooseLedgerWallets']) {
  // Filtering keeps the order of walletsInfo, whatever order the indexes come in.
  const addWallets = (indexes: number[]) =>
    addWithLoader(() => onDone(walletsInfo.filter(({ accountIndex }) => indexes.includes(accountIndex))));

  return (
    <ChooseAccounts
      choices={walletsInfo.map((account) => ({
        key: account.accountIndex,
        address: Address.parse(account.address, { bounceable: false }).toShort(),
        holdings: describeHoldings(account),
        isAdded: account.isAdded,
      }))}
      onContinue={addWallets}
    />
  );
}
