import { getCurrentRoute } from '@/navigation/container';
import { DeeplinkOrigin } from '@/navigation/links';
import { vd } from '@/wallet/vd';
import { openPairingLink } from './openPairingLink';

jest.mock('@/wallet/vd', () => ({
  vd: { getWalletsInfo: jest.fn(async () => []), addSignerWallet: jest.fn(async () => []) },
}));
jest.mock('@/navigation/container');
jest.mock('../openNextSetupStep');

afterEach(() => jest.clearAllMocks());

test.each([
  ['stays', ['scanner', 'scanner'], 1],
  ['leaves the scanner during the look-up', ['scanner', 'scanner opened again'], 0],
])('a user who %s', async (_, shownScreens, addedWallets) => {
  for (const key of shownScreens) {
    jest.mocked(getCurrentRoute).mockReturnValueOnce({ key, name: 'PairSignerScreen' });
  }
  const query = { pk: '01'.repeat(32) };
  const link = { prefix: 'verdane://', params: {}, resolveParams: {}, query };
  await openPairingLink({ ...link, origin: DeeplinkOrigin.QR_CODE });
  expect(vd.addSignerWallet).toHaveBeenCalledTimes(addedWallets);
});
