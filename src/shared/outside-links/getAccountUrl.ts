import { config } from '@/wallet/config/config';

/** An account's page in the block explorer. */
export const getAccountUrl = (address: string, isTestnet = false) =>
  config.get('accountExplorer', isTestnet).replace('%s', () => address);
