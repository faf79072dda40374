import { expect, type Page } from '@playwright/test';

interface Fiber {
  return: Fiber | null;
  memoizedProps?: { navigation?: { navigate(name: string, params: object): void } };
}

/** Opens a screen of the settings from the tabs. No row leads there yet, so it uses the tab bar's own navigation. */
export async function openSetting(page: Page, screen: 'Security' | 'Backup') {
  const tabBar = page.getByRole('tablist').last();
  await tabBar.evaluate((element, screen) => {
    let fiber: Fiber | null = Object.entries(element).find(([key]) => key.startsWith('__reactFiber'))?.[1];
    while (fiber && !fiber.memoizedProps?.navigation) fiber = fiber.return;
    fiber?.memoizedProps?.navigation?.navigate('SettingsStack', { screen });
  }, screen);
  await expect(page.getByRole('heading', { name: screen, exact: true })).toBeVisible();
}
