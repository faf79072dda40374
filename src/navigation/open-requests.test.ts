import { NavigationRouteContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { vd } from '@/wallet/vd';
import { navigationRef } from './container';
import {
  createLinkOpen,
  goOn,
  isAskedFor,
  leadUser,
  leavePage,
  type Open,
  useLeave,
  usePageOpen,
} from './open-requests';

jest.mock('@/wallet/vd', () => ({ vd: {} }));

let routes: { name: string; key: string }[] = [];
const heard: (() => void)[] = [];
navigationRef.current = {
  addListener: (_event: string, hear: () => void) => heard.push(hear),
  isReady: () => true,
  getRootState: () => ({ routes }),
  getCurrentRoute: () => routes.at(-1),
  canGoBack: () => true,
  goBack: () => see(...routes.slice(0, -1).map(({ key }) => key)),
} as never;

/** By key, which begins with the name; the top one last. */
function see(...keys: string[]) {
  routes = keys.map((key) => ({ key, name: key.split('-')[0] }));
  for (const hear of heard) hear();
}

const inside = async <Result>(key: string, useHook: () => Result) => {
  const value = { key, name: key };
  const wrapper = (props: PropsWithChildren) => createElement(NavigationRouteContext, { value, ...props });
  return (await renderHook(useHook, { wrapper })).result.current;
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each<[string, string[], () => unknown, boolean]>([
  ['stays', ['Home'], () => {}, true],
  ['opens a screen', ['Home'], () => see('Home', 'Send'), false],
  ['closes the page', ['Home', 'Page'], () => see('Home'), false],
  ['opens a sheet and closes it', ['Home'], () => [see('Home', 'SheetsProvider'), see('Home')], false],
  ['goes on by a step', ['Home', 'Send'], goOn, false],
  ['switches the wallet', ['Home'], () => Object.assign(vd, { wallet: { identifier: 'new' } }), false],
  ['follows a newer link', ['Home'], () => createLinkOpen(false), false],
  ['is led to the history', ['Home'], () => leadUser(() => see('History')), true],
  [
    'puts off an update',
    ['Home'],
    () => {
      leadUser(() => see('Home', 'SheetsProvider'));
      jest.advanceTimersByTime(2000);
      see('Home');
    },
    true,
  ],
  ['has just paid', ['Home', 'Send'], async () => (await inside('Send', useLeave))(true), true],
  ['sees the scanner close', ['Home', 'ScanQR'], () => see('Home'), true],
  ['sees sheet and prompt close', ['Home', 'SheetsProvider', 'AccessConfirmation'], () => see('Home'), true],
])('what a link asks for opens, or not, for a user who %s', async (_, from, move, expected) => {
  Object.assign(vd, { wallet: { identifier: 'own' } });
  see(...from);
  const open = createLinkOpen(false);
  await move();
  const show = jest.fn();
  expect(await open(show)).toBe(expected);
  expect(show).toHaveBeenCalledTimes(expected ? 1 : 0);
  expect(open.signal.aborted).toBe(true);
});

test('a screen that is filled in anew on its success mark is in view again', async () => {
  see('Home', 'Send');
  (await inside('Send', useLeave))(true);
  expect(await createLinkOpen(false)(() => {})).toBe(true);
  expect(isAskedFor()).toBe(true);
  expect((await inside('Home', usePageOpen))()).toBeNull();
});

describe('a page', () => {
  const getOpen = async () => (await inside('Page', usePageOpen))();
  const byLink: Open = (show) => createLinkOpen(true)(show);
  /** Long after whatever the user has refused before. */
  const openFirst = async (open: Open | null, ...keys: string[]) => {
    void open?.(() => see(...keys));
    await jest.advanceTimersByTimeAsync(20_000);
  };

  test.each([
    ['that has called its sheet off opens the next after a pause', 'SheetsProvider-1', false],
    ['whose request was met opens the next once that sheet has closed', 'SheetsProvider-2', true],
  ])('%s', async (_, sheet, hasSucceeded) => {
    see('Home', 'Page');
    await openFirst(await getOpen(), 'Home', 'Page', sheet);
    expect(isAskedFor()).toBe(true);
    expect(await getOpen()).toBeNull();

    (await inside(sheet, useLeave))(hasSucceeded);
    const show = jest.fn();
    void (await getOpen())?.(show);
    await jest.advanceTimersByTimeAsync(2900);
    expect(routes.at(-1)?.name).toBe(hasSucceeded ? 'Page' : 'SheetsProvider');
    expect(show).toHaveBeenCalledTimes(hasSucceeded ? 1 : 0);
    await jest.advanceTimersByTimeAsync(2000);
    expect(show).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['closed', () => see('Home')],
    ['left for another site', leavePage],
    ['left by the wallet itself', () => leadUser(() => see('History'))],
  ])('that is %s while it waits opens nothing', async (_, leave) => {
    see('Home', 'Page');
    await openFirst(byLink, 'Home', 'Page', 'Send');
    see('Home', 'Page');
    const show = jest.fn();
    const asked = byLink(show);
    leave();
    await jest.advanceTimersByTimeAsync(3000);
    expect(await asked).toBe(false);
    expect(show).not.toHaveBeenCalled();
  });
});
