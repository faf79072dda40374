/*
 * Tests when a request to open something is carried out, refused because the user has moved on, or
 * held back by a success on show or an earlier refusal. There is no real navigator: `routes` is
 * the whole stack, `see` replaces it and reports the change, and a fake `navigationRef` answers
 * from it. A test sets the stack, makes an opener, moves the user or the clock, then checks `show`
 * or `seen`. The clock runs on from test to test, so the waits in `begin` matter.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { vd } from '@/wallet/vd';
import { handleStateChange, navigationRef } from './container';
import {
  createLinkOpen,
  createOpenHere,
  isAskedFor,
  noteClosing,
  type Open,
  openAnyway,
  useLeave,
  usePageIsBare,
  usePageOpen,
} from './open-requests';
import { goOn, leadUser, leavePage } from './user-place';

jest.mock('@/wallet/vd', () => ({ vd: {} }));

let routes: { name: string; key: string }[] = [];
navigationRef.current = {
  isReady: () => true,
  getRootState: () => ({ routes }),
  getCurrentRoute: () => routes.at(-1),
  canGoBack: () => true,
  goBack: () => see(...routes.slice(0, -1).map(({ key }) => key)),
} as never;

/** By key, which begins with the name; the top one last. */
function see(...keys: string[]) {
  // `Send-paid` becomes a route with that key and the name `Send`, so two visits to one screen can
  // be told apart, as with `Battery` and `Battery-2` below.
  routes = keys.map((key) => ({ key, name: key.split('-')[0] }));
  handleStateChange();
}
const seen = () => routes.map(({ key }) => key).join(' ');

const inside = async <Result>(key: string, useHook: () => Result) => {
  const value = { key, name: key };
  const wrapper = (props: PropsWithChildren) => createElement(NavigationRouteContext, { value, ...props });
  return (await renderHook(useHook, { wrapper })).result.current;
};
const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);

/** "Done" shows, and closes by itself, unless something lies over it by then. */
async function succeed(key: string, ...next: string[]) {
  // `true` reports a success; a sheet that merely closes by itself passes `false`. Awaiting
  // `succeed` waits for this report, not for the close 1750 ms later.
  (await inside(key, useLeave))(true);
  setTimeout(() => {
    if (routes.at(-1)?.key === key) see(...next);
  }, 1750);
}

// One clock for all: a refusal holds back what comes after it.
beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

/** Long after whatever was refused before. */
async function begin(...keys: string[]) {
  see(...keys);
  await wait(4000);
}

// A row gives the routes to start from, what happens between making the opener and using it, and
// whether `show` then runs. Closing a page refuses the request, while closing `ScanQR`, or a sheet
// together with the prompt over it, does not.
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
      // The user's own sheet, opened and closed, refuses the request in a row above. This one is
      // put up through `leadUser`, so it doesn't count as a move.
      leadUser(() => see('Home', 'SheetsProvider'));
      jest.advanceTimersByTime(2000);
      see('Home');
    },
    true,
  ],
  ['has just paid', ['Home', 'Send'], () => succeed('Send', 'Home'), true],
  ['sees the scanner close', ['Home', 'ScanQR'], () => see('Home'), true],
  ['sees sheet and prompt close', ['Home', 'SheetsProvider', 'AccessConfirmation'], () => see('Home'), true],
])('what a link asks for opens, or not, for a user who %s', async (_, from, move, expected) => {
  // One row puts another wallet in `vd`, so it is set back before each.
  Object.assign(vd, { wallet: { identifier: 'own' } });
  see(...from);
  // Made before the move: the user's place at this moment is what later changes are measured
  // against.
  const open = createLinkOpen(false);
  await move();
  const show = jest.fn();
  const asked = open(show);
  await wait(5000);
  expect(await asked).toBe(expected);
  expect(show).toHaveBeenCalledTimes(expected ? 1 : 0);
  expect(open.signal.aborted).toBe(true);
});

// A passcode prompt that came and went doesn't count as a move here, while one still showing does.
// A screen opened again is another one: `Battery-2` shares its name with `Battery`, but not its
// key.
test.each<[string, string[], () => unknown, boolean]>([
  ['stays', ['Home'], () => {}, true],
  ['types the passcode', ['Home'], () => [see('Home', 'AccessConfirmation'), see('Home')], true],
  ['is asked for the passcode of something else', ['Home'], () => see('Home', 'AccessConfirmation'), false],
  ['pays something else', ['Home'], () => see('Home', 'Send', 'AccessConfirmation'), false],
  ['closes the sheet', ['Home', 'SheetsProvider-asked'], () => see('Home'), false],
  [
    'has closed the screen, and is back',
    ['Home', 'Battery'],
    () => [see('Home'), see('Home', 'Battery-2')],
    false,
  ],
  [
    'puts off an update',
    ['Home', 'SheetsProvider-asked'],
    () => {
      leadUser(() => see('Home', 'SheetsProvider-asked', 'SheetsProvider-update'));
      jest.advanceTimersByTime(2000);
      see('Home', 'SheetsProvider-asked');
    },
    true,
  ],
])(
  'what a press in the wallet has begun opens, or not, for a user who %s',
  async (_, from, move, expected) => {
    see(...from);
    const open = createOpenHere();
    move();
    const show = jest.fn();
    // Nothing advances the clock here, so the answer has to come without a timed wait.
    expect(await open(show)).toBe(expected);
    expect(show).toHaveBeenCalledTimes(expected ? 1 : 0);
  },
);

test('a press in a sheet that closes by itself counts for what lies beneath', async () => {
  see('Home', 'SheetsProvider-switch');
  // This report is what separates the case from the row "closes the sheet", where the same change
  // of routes refuses the request.
  (await inside('SheetsProvider-switch', useLeave))(false);
  const open = createOpenHere();
  see('Home');
  expect(await open(() => {})).toBe(true);
});

describe('while a success shows', () => {
  const requests: [string, () => Promise<Open | null>][] = [
    ['a link from outside', async () => createLinkOpen(false)],
    ['an app elsewhere', async () => openAnyway],
    ['a page by its object', async () => (await inside('Page', usePageOpen))()],
  ];

  test.each(requests)('%s waits until that has closed', async (_, ask) => {
    for (const key of ['SheetsProvider-paid', 'Send-paid']) {
      await begin('Home', 'Page', key);
      await succeed(key, 'Home', 'Page');
      const show = jest.fn(() => see('Home', 'Page', 'Send-next'));
      void (await ask())?.(show);
      // The success closes at 1750 ms. The checks at about 1700, 2100 and 2300 ms place the
      // opening between 350 and 550 ms after that close.
      await wait(1700);
      expect(seen()).toBe(`Home Page ${key}`);
      await wait(400);
      expect(seen()).toBe('Home Page');
      await wait(200);
      expect(seen()).toBe('Home Page Send-next');
      expect(isAskedFor()).toBe(true);
    }
  });

  test('a link waits past the way to the history, and closes nothing that its user opens meanwhile', async () => {
    see('Home', 'Send-led');
    (await inside('Send-led', useLeave))(true);
    const show = jest.fn();
    void createLinkOpen(false)(show);
    await wait(1750);
    see('Home');
    leadUser(() => see('History'));
    await wait(600);
    expect(show).toHaveBeenCalledTimes(1);

    see('Home', 'Send-left');
    await succeed('Send-left', 'Home', 'Send-own', 'AccessConfirmation');
    expect(createLinkOpen(false)(show)).resolves.toBe(false);
    await wait(5000);
    expect(seen()).toBe('Home Send-own AccessConfirmation');
  });

  test.each(['SheetsProvider-sent', 'Send-sent'])(
    '%s may succeed as the sheet of its Ledger goes',
    async (key) => {
      await begin('Home', key, 'SheetsProvider-ledger');
      (await inside('SheetsProvider-ledger', useLeave))(true);
      const show = jest.fn();
      void openAnyway(show);
      // The Ledger's sheet goes at 350 ms and the success begins at 650, before the usual wait
      // after a close is over. The request then has to wait for the second close, at 2400: at 2350
      // nothing has opened, by 3050 it has.
      await wait(350);
      see('Home', key);
      await wait(300);
      await succeed(key, 'Home');
      await wait(1700);
      expect(seen()).toBe(`Home ${key}`);
      expect(show).not.toHaveBeenCalled();
      await wait(700);
      expect(show).toHaveBeenCalledTimes(1);
    },
  );

  test('what its user has covered holds nothing up for longer than four seconds', async () => {
    see('Home', 'Send-covered');
    await succeed('Send-covered', 'Home');
    // With a sheet on top, the timer in `succeed` skips its close, so the covered success stays in
    // the stack and only a time limit can let the link through.
    see('Home', 'Send-covered', 'SheetsProvider');
    await wait(2000);
    const show = jest.fn();
    void createLinkOpen(false)(show);
    await wait(5100);
    expect(show).toHaveBeenCalledTimes(1);
    // A page that is covered for good opens nothing, though.
    see('Home', 'Page', 'Send-stays');
    (await inside('Send-stays', useLeave))(true);
    const showOnPage = jest.fn();
    void (await inside('Page', usePageOpen))()?.(showOnPage);
    await wait(6000);
    expect(showOnPage).not.toHaveBeenCalled();
  });

  test('a screen that is filled in anew meanwhile is in view again', async () => {
    see('Home', 'Send');
    (await inside('Send', useLeave))(true);
    void createLinkOpen(false)(() => {});
    await wait(5000);
    expect(isAskedFor()).toBe(true);
    expect((await inside('Home', usePageOpen))()).toBeNull();
  });

  test("a Ledger's leaves the payment beneath alone, and no link of a page counts", async () => {
    see('Home', 'Page', 'SheetsProvider-sending', 'SheetsProvider-ledger');
    await succeed('SheetsProvider-ledger', 'Home', 'Page', 'SheetsProvider-sending');
    const getOpen = await inside('Page', usePageOpen);
    const isBare = await inside('Page', usePageIsBare);
    // The Ledger's success leaves `SheetsProvider-sending` over the page, so the page gets no
    // opener, before or after that close. Once the payment itself succeeds it gets one, though the
    // page isn't bare until that sheet has closed.
    expect(getOpen()).toBeNull();
    await wait(2000);
    expect(getOpen()).toBeNull();

    await succeed('SheetsProvider-sending', 'Home', 'Page');
    expect([getOpen() !== null, isBare()]).toEqual([true, false]);
    await wait(2000);
    expect(isBare()).toBe(true);
  });
});

describe('after a refusal', () => {
  const byLink: Open = (show) => createLinkOpen(true)(show);
  let getOpen: () => Open | null = () => null;
  const byObject: Open = async (show) => getOpen()?.(show) ?? false;
  beforeAll(async () => {
    getOpen = await inside('Page', usePageOpen);
  });

  const openFirst = async (open: Open, key: string) => {
    await begin('Home', 'Page');
    void open(() => see('Home', 'Page', key));
    await wait(0);
    expect(seen()).toBe(`Home Page ${key}`);
  };

  test.each([
    ['an app elsewhere', openAnyway],
    ['a page by a link', byLink],
    ['a page by its object', byObject],
  ])('%s opens the next after a pause, which begins as the sheet begins to close', async (_, open) => {
    await openFirst(open, 'SheetsProvider-refused');
    // Closing begins at 0 and the sheet is gone at 500 ms. Nothing has opened by 2900, and by 3100
    // it has, so the pause is about three seconds from here; counted from 500 it would still be
    // running.
    noteClosing('SheetsProvider-refused');
    await wait(500);
    see('Home', 'Page');
    const show = jest.fn();
    void open(show);
    await wait(2400);
    expect(show).not.toHaveBeenCalled();
    await wait(200);
    expect(show).toHaveBeenCalledTimes(1);
  });

  test('a page whose request was met needs none', async () => {
    await openFirst(byObject, 'SheetsProvider-met');
    await succeed('SheetsProvider-met', 'Home', 'Page');
    const show = jest.fn();
    void byObject(show);
    // The success closes at 1750 ms, so 2400 leaves room for the short wait after it, but not for
    // the three-second pause of a refusal.
    await wait(2400);
    expect(show).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['closed', () => see('Home')],
    ['left for another site', leavePage],
    ['left by the wallet itself', () => leadUser(() => see('History'))],
  ])('a page that is %s meanwhile opens nothing', async (_, leave) => {
    await openFirst(byLink, 'Send-refused');
    // Gone without a reported success, the first request counts as refused. The second is
    // therefore still waiting when the page is left, and is given up.
    see('Home', 'Page');
    const show = jest.fn();
    const asked = byLink(show);
    leave();
    await wait(3000);
    expect(await asked).toBe(false);
    expect(show).not.toHaveBeenCalled();
  });
});
