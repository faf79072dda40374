import { comment } from '@ton/core';
import { jettonWalletOf } from '../../localnet/chain/assets/jettons';
import { jettonTransfer } from '../../localnet/chain/assets/transfers';
import type { Story } from '../Story';
import { checkOneMessage, enterPasscode, launchWithWallet } from '../wallet';

/** A link asks for tokens in a message of its own; the sheet reads it from the cells, and it is signed. */
export const story: Story = async ({ phone, localnet }) => {
  const { address } = await launchWithWallet(phone, localnet, { gifts: true });
  const { chains, assets } = localnet;
  const { people, jettons } = assets.mainnet;
  const usdt = await jettonWalletOf(chains.mainnet, jettons.usdt, address);
  const body = jettonTransfer(5_500_000n, { to: people.alice, excessTo: address }, comment('Order 7'));
  const bin = encodeURIComponent(body.toBoc().toString('base64'));

  phone.native.links.openInApp(`ton://transfer/${usdt.toString()}?amount=50000000&bin=${bin}`);
  await phone.see('Confirm Action');
  await phone.see('5.5 USD₮');
  await phone.see('Order 7');
  await phone.tap(/^Slide.to.confirm$/);
  await enterPasscode(phone);
  await phone.see('Done');

  await checkOneMessage(localnet);
};
