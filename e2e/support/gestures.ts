import { expect, type Locator, type Page } from '@playwright/test';

async function findBox(target: Locator) {
  await target.scrollIntoViewIfNeeded();
  const box = await target.boundingBox();
  if (!box) throw new Error('There is nothing to put a finger on');
  return box;
}

async function drag(target: Locator, from: number, to: number) {
  const { y, height } = await findBox(target);
  const { mouse } = target.page();
  await mouse.move(from, y + height / 2);
  await mouse.down();
  await mouse.move(to, y + height / 2, { steps: 10 });
  await mouse.up();
}

/** Swipes across a part of the page, at the height of the target. */
export async function swipe(target: Locator, direction: 'left' | 'right', part = 0.6) {
  const width = target.page().viewportSize()?.width ?? 0;
  const [left, right] = [(width * (1 - part)) / 2, (width * (1 + part)) / 2];
  await (direction === 'left' ? drag(target, right, left) : drag(target, left, right));
}

/** Draws the knob of a slide button over a part of its way; the whole way confirms. */
export async function slide(button: Locator, part = 1) {
  // It waits until what it confirms could be read.
  await expect(button).toBeEnabled();
  const { x, width } = await findBox(button);
  const knob = x + 40;
  await drag(button, knob, knob + (width - 40) * part);
}

/** Confirms what the sheet on top asks for. */
export async function slideToConfirm(page: Page) {
  // A trial click waits until the sheet has stopped rising.
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).last().click({ trial: true });
  await slide(page.getByRole('button', { name: /Slide.to.confirm/ }));
}

/** Puts a finger on the target and pulls it down to the page's lower edge. */
export async function pullDown(target: Locator) {
  const { x, y, width, height } = await findBox(target);
  const page = target.page();
  await page.mouse.move(x + width / 2, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width / 2, (page.viewportSize()?.height ?? 0) - 10, { steps: 20 });
  await page.mouse.up();
}

/** A tap that comes right after a navigation is dropped as a double tap. */
export async function tapUntil(target: Locator, result: Locator) {
  await expect(async () => {
    if (!(await result.isVisible())) await target.click({ position: { x: 8, y: 8 }, timeout: 2000 });
    await expect(result).toBeVisible({ timeout: 1000 });
  }).toPass();
}
