/*
 * Checks that openPairingLink adds the scanned key's wallet only if the link may still open
 * something after the look-up.
 */
import { DeeplinkOrigin } from '@/navigation/links';
import { vd } from '@/wallet/vd';
import { openPairingLink } from './openPairingLink';

jest.mock('@/wallet/vd', () => ({
  vd: { getWalletsInfo: jest.fn(async () => []), addSignerWallet: jest.fn(async () => []) },
}));
jest.mock('../openNextSetupStep');

afterEach(() => jest.clearAllMocks());

test.each([
  ['stays', true, 1],
  ['leaves the scanner during the look-up', false, 0],
])('a user who %s', async (_, isThere, addedWallets) => {
  // 64 hex digits, the length that a key must have to get past the check.
  const query = { pk: '01'.repeat(32) };
  // Stands in for the request's open: with isThere false it never calls show, so nothing is added.
  const open = async (show: () => unknown) => isThere && show() !== false;
  const link = { prefix: 'verdane://', params: {}, resolveParams: {}, query, open };
  await openPairingLink({ ...link, origin: DeeplinkOrigin.QR_CODE });
  expect(vd.addSignerWallet).toHaveBeenCalledTimes(addedWallets);
});
