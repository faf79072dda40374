/*
 * Runs the add sheet as a user would: `openAddFavorite` hands its component and params to a mocked
 * `openSheet`, and the test renders them, types a name, saves, and reads the result from the real
 * store.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import type { Sheet } from '@/navigation/actions';
import { openSheet } from '@/navigation/navigation';
import { store } from '@/store/store';
import { Address } from '@/wallet/address/Address';
import { rawAddress } from '@/wallet/testing/fixtures';
import { openAddFavorite } from './AddEditFavoriteAddress';

jest.mock('@/navigation/navigation');
jest.mock('@/navigation/useNavigation', () => ({ useNavigation: () => ({ goBack() {} }) }));

const address = Address.parse(rawAddress(1)).toFriendly();
const onTestnet = Address.parse(rawAddress(1)).toFriendly({ testOnly: true });

// Each case reads `mock.calls[0]`, so the calls of the case before must be gone.
beforeEach(() => jest.mocked(openSheet).mockClear());

test.each([
  ['keeps that domain', address, 'alice.ton', 'alice.ton'],
  ['has none under another name, although that looks like one', address, 'bob.ton', undefined],
  ['has none on testnet, whose domains are others', onTestnet, 'alice.ton', undefined],
])('a recent recipient known by its domain %s', async (_, recent, name, domain) => {
  openAddFavorite({ name: 'alice.ton', address: recent });
  const [{ component: FavoriteSheet, params }] =
    jest.mocked<(sheet: Sheet) => boolean>(openSheet).mock.calls[0];
  await render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <FavoriteSheet {...params} />
    </SafeAreaInsetsContext>,
  );
  // The first and third cases type the name that is already there, so only the second one renames.
  await fireEvent.changeText(screen.getByDisplayValue('alice.ton'), name);
  await fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  // `toContainEqual` treats an undefined `domain` like a missing one.
  expect(store.getState().favorites.favorites).toContainEqual({ name, address: recent, domain });
});
