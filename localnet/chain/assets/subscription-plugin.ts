import { type Address, beginCell, contractAddress } from '@ton/core';
import { contractCode } from '../../contracts/compile';

interface Terms {
  wallet: Address;
  beneficiary: Address;
  amount: bigint;
  period: number;
}

/** A plugin of our own that speaks the standard's messages, for wallets that didn't subscribe through the app. */
export async function subscriptionPlugin({ wallet, beneficiary, amount, period }: Terms) {
  const data = beginCell()
    .storeAddress(wallet)
    .storeAddress(beneficiary)
    .storeCoins(amount)
    .storeUint(period, 32)
    .storeUint(0, 32)
    .endCell();
  const init = { code: await contractCode('subscription'), data };
  return { address: contractAddress(0, init), init };
}

export const pluginPayment = beginCell().storeUint(0xf06c7567, 32).endCell();
export const pluginDestruct = beginCell().storeUint(0x64737472, 32).storeUint(0, 64).endCell();
