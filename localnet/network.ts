/**
 * Names the two networks and checks unknown values against them at run time.
 */
export type NetworkName = 'mainnet' | 'testnet';

export const networkNames: readonly NetworkName[] = ['mainnet', 'testnet'];

export function isNetworkName(value: unknown): value is NetworkName {
  return networkNames.some((name) => name === value);
}
