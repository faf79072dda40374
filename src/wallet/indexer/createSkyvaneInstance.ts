/*
 * Builds a Skyvane client for mainnet or testnet that reads its endpoint and key from the
 * configuration at every request.
 */
import { config } from '../config/config';
import { Skyvane } from './Skyvane';

export const createSkyvaneInstance = (isTestnet = false) =>
  new Skyvane({
    baseUrl: () => config.get('skyvaneIOEndpoint', isTestnet),
    baseHeaders: () => ({
      Authorization: `Bearer ${config.get('skyvaneV2Key', isTestnet) ?? ''}`,
      'Cache-Control': 'no-cache',
    }),
  });
