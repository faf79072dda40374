import type { NetworkName } from '../network';
import { SandboxChain } from './SandboxChain';
import { V5Beta } from './V5Beta';

export { type Assets, deployAssets, welcome } from './assets/assets';
export { seedInBulk } from './assets/bulk';
export { mintJetton } from './assets/jettons';
export { mintNft } from './assets/nfts';
export type { SandboxChain } from './SandboxChain';

/** An empty chain but for the faucet. Whoever must see every transaction subscribes before deployAssets. */
export async function createChain(network: NetworkName): Promise<SandboxChain> {
  return new SandboxChain(network, await V5Beta.load());
}
