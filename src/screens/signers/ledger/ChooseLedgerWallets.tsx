import { BlockingLoader } from '@verdane/uikit';
import { ChooseAccounts } from '@/shared/wallets/ChooseAccounts';
import { describeHoldings } from '@/shared/wallets/describeHoldings';
import { Toast } from '@/store/toast';
import type { Routes } from '@/utils/routes';
import { Address } from '@/wallet/address/Address';

export function ChooseLedgerWallets({ walletsInfo, onDone }: Routes['ChooseLedgerWallets']) {
  async function addWallets(indexes: number[]) {
    BlockingLoader.show();
    try {
      await onDone(walletsInfo.filter(({ accountIndex }) => indexes.includes(accountIndex)));
    } catch {
      Toast.fail();
    } finally {
      BlockingLoader.hide();
    }
  }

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
