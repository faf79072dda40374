import type { NetworkName } from '../network';
import { SandboxChain } from './sandboxChain';
import { V5Beta } from './v5Beta';

export { parseBoc } from './refusal';
export type { SandboxChain } from './sandboxChain';

export async function createChain(network: NetworkName): Promise<SandboxChain> {
  return new SandboxChain(network, await V5Beta.load());
}
