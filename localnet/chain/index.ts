import type { NetworkName } from '../network';
import { SandboxChain } from './sandboxChain';

export { parseBoc } from './refusal';
export type { SandboxChain } from './sandboxChain';

export async function createChain(network: NetworkName): Promise<SandboxChain> {
  return new SandboxChain(network);
}
