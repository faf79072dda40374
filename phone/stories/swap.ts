/*
 * The test acts for the swap page: it fetches an order's message from the local network, hands it
 * to the wallet through `window.verdaneStonfi`, and confirms the sheet. The page's answer and the
 * arrival of the tokens are checked separately.
 */
import assert from 'node:assert/strict';
import { toNano } from '@ton/core';
import type { Story } from '../Story';
import { enterPasscode, launchWithWallet } from '../wallet';

/** The swap service's page has an order signed, and the tokens arrive. */
export const story: Story = async ({ phone, localnet }) => {
  const { address } = await launchWithWallet(phone, localnet, { ton: 10 });
  await phone.tap('Swap');
  const page = await phone.until('the page', () => phone.native.pages.arrive());

  const usdt = localnet.assets.mainnet.jettons.usdt.toRawString();
  const order = {
    fromAsset: 'TON',
    toAsset: usdt,
    fromAmount: String(toNano(2)),
    wallet: address.toRawString(),
  };
  const message = await (await fetch(`${localnet.url}/swaps/order?${new URLSearchParams(order)}`)).json();
  const request = { valid_until: Math.floor(Date.now() / 1000) + 300, messages: [message] };
  // The promise is kept and awaited only after the passcode, since an await here would block the
  // very taps that let it settle.
  const answer = page.run(`return window.verdaneStonfi.sendTransaction(${JSON.stringify(request)})`);
  await phone.see('Confirm Action');
  await phone.tap(/^Slide.to.confirm$/);
  await enterPasscode(phone);
  assert.equal(typeof (await answer), 'string', 'The page should get the message that was sent');

  // Polled, because having sent the message doesn't mean that the swap is done. It is enough that
  // the token is listed; its balance isn't compared.
  await phone.until('the tokens', async () => {
    const reply = await fetch(`${localnet.url}/v2/accounts/${address.toRawString()}/jettons`);
    const { balances }: { balances: { jetton: { address: string } }[] } = await reply.json();
    return balances.some(({ jetton }) => jetton.address === usdt);
  });
};
