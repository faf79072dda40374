import { Address } from '../address/Address';
import { config } from './config';

/** In raw form, like the engine's addresses: parsing each of those would be slow in a large wallet. */
export function getConfiguredAddress(
  key: 'usdt_jetton_master' | 'notcoin_jetton_master' | 'notcoin_nft_collection',
) {
  const address = config.get(key);
  return Address.isValid(address) ? Address.parse(address).toRaw() : '';
}
