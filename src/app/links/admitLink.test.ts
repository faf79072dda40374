/*
 * Sends links through a real router with admitLink as its middleware, and compares the order of
 * what happens: asking for a wallet, closing the sheet, running the link. The navigation and the
 * wallets are mocked.
 */
import { closeOtherTransactions } from '@/navigation/closeOtherTransactions';
import { isSheetShowing } from '@/navigation/container';
import { openRequireWalletModal } from '@/navigation/routes/open';
import { vd } from '@/wallet/vd';
import { admitLink } from './admitLink';
import { createDeeplinkRouter } from './createDeeplinkRouter';

jest.mock('@/navigation/closeOtherTransactions');
jest.mock('@/navigation/container', () => ({
  ...jest.requireActual('@/navigation/container'),
  isSheetShowing: jest.fn(),
}));
jest.mock('@/navigation/routes/open');
jest.mock('@/wallet/vd', () => ({ vd: {} }));

/**
 * Each phone names both fields, even when undefined, so that Object.assign overwrites what the
 * case before left in `vd`.
 */
const phones = {
  empty: { wallet: undefined, walletForTonConnect: undefined },
  regular: { wallet: {}, walletForTonConnect: {} },
  watching: { wallet: { isWatchOnly: true }, walletForTonConnect: {} },
  'only watching': { wallet: { isWatchOnly: true }, walletForTonConnect: undefined },
};

test.each<[keyof typeof phones, string, string[]]>([
  ['empty', 'ton://transfer', ['add a wallet']],
  ['empty', 'ton://signer/link?pk=1', ['run']],
  ['regular', 'ton://transfer', ['close the sheet', 'run']],
  ['regular', 'ton://publish?sign=1', ['run']],
  ['watching', 'ton://transfer', []],
  ['watching', 'tc://transfer', []],
  ['watching', 'ton://publish?sign=1', ['run']],
  ['watching', 'tc://?v=2&r=1', ['close the sheet', 'run']],
  ['watching', 'ton://ton-connect?v=2&r=1', ['close the sheet', 'run']],
  ['regular', 'tc://?ret=back', ['run']],
  ['only watching', 'ton://action/1', ['close the sheet', 'run']],
  ['only watching', 'tc://?v=2', ['add a wallet']],
  ['only watching', 'tc://?v=2&r=1', ['run']],
])('%s phone, open sheet, %s: %j', async (phone, link, expected) => {
  const events: string[] = [];
  Object.assign(vd, phones[phone]);
  jest.mocked(isSheetShowing).mockReturnValue(true);
  jest.mocked(openRequireWalletModal).mockImplementation(() => events.push('add a wallet'));
  // Notes the closing one step late: if admitLink didn't wait for it, "run" would come first.
  jest.mocked(closeOtherTransactions).mockImplementation(async () => {
    await Promise.resolve();
    events.push('close the sheet');
  });
  // A new router for each case, since one router ignores a link repeated within a second.
  const router = createDeeplinkRouter();
  router.setPrefixes(['tc://', 'ton://']);
  router.add('/*', () => events.push('run'));

  // `resolve` of the router returns nothing to wait for, so the middleware hands out admitLink's
  // promise.
  await new Promise((resolve) => {
    router.addMiddleware((next, request) => resolve(admitLink(next, request)));
    router.resolve(link);
  });
  expect(events).toEqual(expected);
});
