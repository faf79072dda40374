/*
 * Exercises the shared controls inside the real provider, without drawing pages: mock functions
 * take the place of the pages' scrollers and of the pager.
 */
import { renderHook } from '@testing-library/react-native';
import { TabsContainer, useTabCtx } from './TabsContainer';

async function renderTabs() {
  const tabs = (await renderHook(useTabCtx, { wrapper: TabsContainer })).result.current;
  const pages = [jest.fn(), jest.fn()];
  // Pages can mount in any order.
  tabs.setScrollTo(1, pages[1]);
  tabs.setScrollTo(0, pages[0]);
  return { tabs, pages };
}

test('the other pages follow the shown one', async () => {
  const { tabs, pages } = await renderTabs();
  tabs.scrollAllTo(0, 120);
  expect(pages.map((page) => page.mock.calls)).toEqual([[], [[120, false, true]]]);
});

// Nothing measures the header here, so its initial height of 293 holds. Only a tap on the shown
// tab beyond that offset scrolls; at exactly 293 the page stays.
test.each([
  [0, 500, [[293, true, false]]],
  [0, 293, []],
  [1, 500, []],
])('a tap on tab %i at offset %i scrolls the shown page with %j', async (index, offset, scrolls) => {
  const { tabs, pages } = await renderTabs();
  const setPage = jest.fn();
  tabs.setPageFN(setPage);
  tabs.scrollY.set(offset);
  tabs.setActiveIndex(index);
  expect(pages[0].mock.calls).toEqual(scrolls);
  expect(setPage).toHaveBeenCalledWith(index);
});
