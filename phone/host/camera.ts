import { existsSync, mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium } from '@playwright/test';
import sharp from 'sharp';
import { findChromium } from '../../scripts/lib/chromium.mjs';
import { drawScreen } from './drawScreen';
import type { App } from './launch';
import { platforms } from './types';

const SIZE = { width: 390, height: 844 };
const GAP = 20;

/** Returns what puts a picture of the app's screen into the folder. */
export function createCamera(folder: string) {
  // A page may load the pictures and fonts on the disk only if it lies there, too.
  const file = join(folder, 'screen.html');
  const args = ['--allow-file-access-from-files'];
  const browser = chromium.launch({ executablePath: findChromium() ?? undefined, args });
  mkdirSync(folder, { recursive: true });
  return async (app: App, name: string) => {
    const page = await (await browser).newPage({ viewport: SIZE });
    writeFileSync(file, drawScreen(app));
    await page.goto(pathToFileURL(file).href);
    await page.screenshot({ path: join(folder, `${name}.png`) });
    await page.close();
  };
}

/** Joins the pictures of one name that lie in the platforms' folders: Android left, iOS right. */
export async function joinPictures(folder: string) {
  const sides = platforms.map((platform) => join(folder, platform)).filter((side) => existsSync(side));
  const names = new Set(sides.flatMap((side) => readdirSync(side)).filter((name) => name.endsWith('.png')));
  for (const name of names) {
    const pictures = platforms
      .map((platform, place) => ({
        input: join(folder, platform, name),
        left: place * (SIZE.width + GAP),
        top: 0,
      }))
      .filter(({ input }) => existsSync(input));
    const width = platforms.length * (SIZE.width + GAP) - GAP;
    await sharp({ create: { width, height: SIZE.height, channels: 3, background: 'gray' } })
      .composite(pictures)
      .toFile(join(folder, name));
  }
  for (const side of sides) rmSync(side, { recursive: true });
}
