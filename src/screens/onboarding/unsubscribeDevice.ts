import { device } from '@/platform/system/device';
import { config } from '@/wallet/config/config';
import { network } from '@/wallet/network';

/** Ends the pushes of every account on this phone, such as those of an earlier installation. False on failure. */
export function unsubscribeDevice(): Promise<boolean> {
  return network
    .post(`${config.get('skyvaneIOEndpoint')}/unsubscribe`, { params: { device: device.uniqueId } })
    .then(
      () => true,
      () => false,
    );
}
