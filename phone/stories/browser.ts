import assert from 'node:assert/strict';
import type { Story } from '../Story';
import { createWallet, enterPasscode } from '../wallet';

/** By it a new page takes the place of the one before, whose requests go. */
const arrival = JSON.stringify({ object: 'verdane.tonconnect', id: '1', method: '__arrive', args: [] });

/** An app of the catalogue opens in the browser, finds the wallet in its page, gets connected, and outlives its page. */
export const story: Story = async ({ phone, localnet }) => {
  await createWallet(phone);
  await phone.tap('Browser');
  await phone.tap('Canvas Nine');
  await phone.see('canvas.site.localhost');

  const page = phone.native.pages.arrive();
  assert(page, 'The app should have a web view open');
  await phone.see('Canvas Nine');
  // Node.js doesn't find the app's own host, so its manifest comes from the local network's.
  const url = `https://canvas.site.localhost:${localnet.port}`;
  const body = { url, name: 'Canvas Nine', iconUrl: '' };
  localnet.breakRoute({ path: '/manifest.json', body });
  const request = { manifestUrl: `${localnet.url}/manifest.json`, items: [{ name: 'ton_addr' }] };
  const answer = page.run(`return window.verdane.tonconnect.connect(2, ${JSON.stringify(request)})`);
  await phone.see('Connect wallet');
  page.postFromFrame('https://ads.test/banner', arrival);
  await phone.tap('Connect wallet');
  await enterPasscode(phone);
  assert.equal(((await answer) as { event: string }).event, 'connect');

  page.end();
  await phone.see("The page didn't load");
  await phone.tap('Try again');
  await phone.until('a new page', () => phone.native.pages.arrive());
  await phone.until('the page alone', () => !phone.readTexts().includes('Try again'));
};
