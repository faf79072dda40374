export type ChainName = 'mainnet' | 'testnet';

/** Without a wallet the app shows the main network. */
export const getChainName = (wallet?: { isTestnet: boolean } | null): ChainName =>
  wallet?.isTestnet ? 'testnet' : 'mainnet';
