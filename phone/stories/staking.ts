/*
 * Stakes 10.5 TON through the app, looks for the stake on the wallet tab, and then asks the local
 * network's API how many of the pool's tokens the address holds.
 */
import assert from 'node:assert/strict';
import type { Story } from '../Story';
import { enterPasscode, launchWithWallet } from '../wallet';

/** Stakes into the liquid pool, and sees the stake among the assets. */
export const story: Story = async ({ phone, localnet }) => {
  const { address } = await launchWithWallet(phone, localnet, { ton: 30 });
  await phone.tap('Stake');
  await phone.see('Stake TON');
  await phone.tap(/^Tonstakers/);
  await phone.see('Links');
  await phone.tap('Stake');
  await phone.type(/^Amount/, '10.5');
  await phone.tap('Continue');
  await phone.see('10.5 TON');
  await phone.tap('Confirm and stake');
  await enterPasscode(phone);
  await phone.see(/Deposit|Stake/);
  await phone.tap('Wallet');
  await phone.see('Staked');
  await phone.see('10.5 TON');

  const reply = await fetch(`${localnet.url}/v2/accounts/${address.toRawString()}/jettons`);
  const { balances }: { balances: { balance: string; jetton: { symbol: string } }[] } = await reply.json();
  const held = balances.find(({ jetton }) => jetton.symbol === 'stTON');
  // In units of a billionth this is 10 stTON for 10.5 TON, so the number depends on the local
  // pool's terms as well as on the amount typed above. Without the token `held` is undefined, and
  // the check fails.
  assert.equal(held?.balance, '10000000000', 'The pool should have given ten of its tokens');
};
