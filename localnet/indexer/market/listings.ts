import { Address } from '@ton/core';
import type { JettonPreview } from '../assets/Jettons';
import type { Contracts } from '../ledger/contracts';
import { type Listing, toncoin } from './prices';

/** What a liquid staking pool pays for one of its tokens, in TON. */
async function findRedemptionRate(master: Address, contracts: Contracts): Promise<number | undefined> {
  const admin = await contracts.ask(master, 'get_jetton_data', (answer) => answer.skip(2).readAddressOpt());
  return admin ? contracts.ask(admin, 'get_rate', (answer) => answer.readNumber() / 1e9) : undefined;
}

/** Only the network's own tokens are traded: those named after the dollar near its worth, others as it comes. */
export async function listingOf(
  { address, symbol, verification }: JettonPreview,
  contracts: Contracts,
): Promise<Listing | null> {
  if (verification !== 'whitelist') return null;
  if (symbol.includes('USD')) return { token: address, dollars: 1, swing: 0.0004 };
  const rate = await findRedemptionRate(Address.parse(address), contracts);
  if (rate) return { ...toncoin, dollars: rate * toncoin.dollars };
  const spread = Number.parseInt(address.slice(-4), 16) / 0xffff;
  return { token: address, dollars: 10 ** (2 * spread - 2), swing: 0.08 };
}
