/*
 * Guards the reset of the selection when the screen receives another key's wallets while it is
 * open. It renders one candidate, swaps in one with a different key and version, then continues
 * and looks at the versions handed to `onDone`.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { asNanoAmount } from '@/utils/amounts/amount';
import type { WalletCandidate } from '@/wallet/adding/candidates';
import { WalletContractVersion } from '@/wallet/model/contract-version';
import { ChooseWallets } from './ChooseWallets';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

/**
 * `key` is one hex digit, repeated to the 64 digits of a public key. The balance of 1 is above
 * zero, so the candidate is preselected.
 */
const createCandidate = (key: string, version: WalletContractVersion): WalletCandidate => ({
  pubkey: key.repeat(64),
  version,
  address: `0:${key.repeat(64)}`,
  balance: asNanoAmount(1),
  tokens: false,
});

test('a choice made for one key never counts for the next', async () => {
  const onDone = jest.fn().mockResolvedValue(undefined);
  const show = (...walletsInfo: WalletCandidate[]) => (
    <ChooseWallets
      walletsInfo={walletsInfo}
      mnemonic=""
      lockupConfig={null}
      isTestnet={false}
      onDone={onDone}
    />
  );
  const { rerender } = await render(show(createCandidate('a', WalletContractVersion.v3R2)));
  await rerender(show(createCandidate('b', WalletContractVersion.v4R2)));
  await fireEvent.press(screen.getByText('Continue'));
  // No row was tapped: v4R2 comes from the new preselection, and a v3R2 kept from the first render
  // would fail here.
  expect(onDone).toHaveBeenCalledWith([WalletContractVersion.v4R2]);
});
