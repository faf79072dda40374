import type { Page } from '@playwright/test';
import decodeQR from 'qr/decode.js';
import sharp from 'sharp';

async function readPicture(picture: Buffer): Promise<string | undefined> {
  const { data, info } = await sharp(picture).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  try {
    return decodeQR({ data, width: info.width, height: info.height });
  } catch {
    return undefined;
  }
}

/**
 * Films the screen with another device, and gives it each QR code that comes into view, until it has what it needs.
 * A code's text counts once for as long as it shows.
 */
export async function filmCodes<Result>(
  page: Page,
  take: (text: string) => Result | undefined,
): Promise<Result> {
  const film = await page.context().newCDPSession(page);
  const pictures: Buffer[] = [];
  film.on('Page.screencastFrame', ({ data, sessionId }) => {
    pictures.push(Buffer.from(data, 'base64'));
    film.send('Page.screencastFrameAck', { sessionId }).catch(() => {});
  });
  await film.send('Page.startScreencast', { format: 'png' });
  try {
    for (let last: string | undefined; ; ) {
      const picture = pictures.shift();
      if (!picture) {
        await page.waitForTimeout(20);
        continue;
      }
      const text = await readPicture(picture);
      if (text === undefined || text === last) continue;
      last = text;
      const result = take(text);
      if (result !== undefined) return result;
    }
  } finally {
    await film.detach();
  }
}
