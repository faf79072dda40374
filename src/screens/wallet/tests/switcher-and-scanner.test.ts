/*
 * Tests two plain functions of the wallet tab: the order of wallets in the switcher and what
 * becomes of a scanned code. The second uses a mocked send route, a resolver provided by the test
 * and a fake clock, so that it can compare what was opened, and with which options.
 */
import { DeeplinkOrigin, linkResolverPort } from '@/navigation/links';
import { openSend } from '@/navigation/routes/open';
import { WalletContractVersion } from '@/wallet/model/contract-version';
import { rawAddress } from '@/wallet/testing/fixtures';
import { sortWallets } from '../SwitchWalletModal/sortWallets';
import { handleScannedCode } from '../WalletScreen/handleScannedCode';

// Turns openSend into a mock that records its calls and opens nothing.
jest.mock('@/navigation/routes/open');

test('wallets of one key stand together: mainnet first, then the newest contract', () => {
  const { v3R2, v4R2, v5R1 } = WalletContractVersion;
  const wallets = [
    { pubkey: 'b', version: v5R1, isTestnet: true },
    { pubkey: 'a', version: v5R1, isTestnet: false },
    { pubkey: 'b', version: v3R2, isTestnet: false },
    { pubkey: 'b', version: v4R2, isTestnet: false },
  ];
  // Written as indexes into the input. Within key b, v4R2 comes before v3R2, and the testnet
  // wallet comes last despite its newer v5R1. The wallet of key a no longer splits the group.
  expect(sortWallets(wallets).map((wallet) => wallets.indexOf(wallet))).toEqual([3, 2, 0, 1]);
});

test('a scanned address opens the send flow, a link its route; anything else keeps the scanner open', () => {
  jest.useFakeTimers();
  const follow = jest.fn();
  // null means that the link is unknown, which the handler reports as false.
  linkResolverPort.provide((link, options) =>
    link.startsWith('verdane://') ? () => follow(link, options) : null,
  );

  const codes = [rawAddress(1), 'verdane://staking', 'verdane://signer/link?pk=00', 'hello'];
  // The pairing link has a prefix this resolver accepts, so its false comes from the handler's own
  // check, while "hello" is turned down by the resolver.
  expect(codes.map(handleScannedCode)).toEqual([true, true, false, false]);
  // The send flow waits for a timer of 200 ms and would not have been opened yet.
  jest.runAllTimers();
  expect(jest.mocked(openSend).mock.calls).toEqual([[{ currency: 'ton', address: rawAddress(1) }]]);
  // A link is followed at once and gets the delay as an option, unlike an address. The single call
  // confirms that the pairing link was not followed.
  expect(follow.mock.calls).toEqual([['verdane://staking', { delay: 200, origin: DeeplinkOrigin.QR_CODE }]]);
});
