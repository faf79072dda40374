import type { JettonPreview } from '../assets/Jettons';
import type { Listing } from './prices';

/** Only the network's own tokens are traded: those named after the dollar near its worth, others as it comes. */
export function listingOf({ address, symbol, verification }: JettonPreview): Listing | null {
  if (verification !== 'whitelist') return null;
  if (symbol.includes('USD')) return { token: address, dollars: 1, swing: 0.0004 };
  const spread = Number.parseInt(address.slice(-4), 16) / 0xffff;
  return { token: address, dollars: 10 ** (2 * spread - 2), swing: 0.08 };
}
