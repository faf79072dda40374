/*
 * Shows the accounts found for a Keystone's key, with short addresses and holdings, and runs
 * `onDone` behind a blocking loader when the user continues.
 */
import { ChooseAccounts } from '@/shared/wallets/ChooseAccounts';
import { describeHoldings } from '@/shared/wallets/describeHoldings';
import type { Routes } from '@/utils/routes';
import { Address } from '@/wallet/address/Address';
import { addWithLoader } from '../addWithLoader';

export function ConfirmKeystoneWallet({ walletsInfo, onDone }: Routes['ConfirmKeystoneWallet']) {
  // The full address is the key, as two shortened ones could look alike.
  return (
    <ChooseAccounts
      choices={walletsInfo.map((account) => ({
        key: account.address,
        address: Address.parse(account.address, { bounceable: false }).toShort(),
        holdings: describeHoldings(account),
      }))}
      onContinue={() => addWithLoader(onDone)}
    />
  );
}
