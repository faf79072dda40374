/*
 * The official SDK runs in the test's own process as the app, the phone holds the wallet, and both
 * are pointed at the local network's bridge. The story connects them by a link and compares the
 * address that the SDK reports with the wallet's. Then it restarts the phone and sends a request,
 * which the stored connection has to receive.
 */
import assert from 'node:assert/strict';
import { TonConnect } from '@tonconnect/sdk';
import type { Localnet } from '../../localnet/server';
import type { Story } from '../Story';
import { enterPasscode, launchWithWallet } from '../wallet';

/** An app on another device, made with the official SDK. */
function createApp({ url }: Localnet) {
  // Memory is enough for the app's session, since only the phone restarts and this object lives
  // on.
  const items = new Map<string, string>();
  return new TonConnect({
    manifestUrl: `${url}/shop/manifest.json`,
    walletsListSource: `${url}/shop/wallets.json`,
    analytics: { mode: 'off' },
    storage: {
      getItem: async (key) => items.get(key) ?? null,
      setItem: async (key, value) => void items.set(key, value),
      removeItem: async (key) => void items.delete(key),
    },
  });
}

/** An app connects by a link, and its request finds the wallet after a restart. */
export const story: Story = async ({ phone, localnet }) => {
  const wallet = await launchWithWallet(phone, localnet);
  const app = createApp(localnet);
  // Subscribed before the link is opened, so that the status can't be missed; a connection error
  // rejects the promise and fails the story where it is awaited.
  const connected = new Promise<string | undefined>((resolve, reject) =>
    app.onStatusChange((status) => resolve(status?.account.address), reject),
  );

  // Links are heard once the first screen has settled.
  await phone.tap('History');
  await phone.tap('Wallet');
  const links = { universalLink: 'tc://', bridgeUrl: `${localnet.url}/bridge` };
  phone.native.links.openInApp(app.connect(links, { request: { tonProof: 'nonce' } }));
  await phone.see(/^Lantern Books is/);
  await phone.tap('Connect wallet');
  await enterPasscode(phone);
  assert.equal(await connected, wallet.address.toRawString());
  await phone.until('the sheet gone', () => !phone.readTexts().includes('Lantern Books is'));

  await phone.restart();
  const validUntil = Math.floor(Date.now() / 1000) + 300;
  const messages = [{ address: wallet.friendly, amount: '100000000' }];
  // Not awaited, because the story ends at the confirm sheet without an answer; the empty catch
  // keeps a late rejection from counting as unhandled.
  app.sendTransaction({ validUntil, messages }).catch(() => {});
  await phone.see('Confirm Action');
};
