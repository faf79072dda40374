/*
 * Plays the app store in the browser, steered by settings that the window device exposes. A
 * purchase enters `pending` when it is bought and is listed by `getPending` until its `finish`
 * runs; after that only its receipt remains, in `finished`.
 */
import { addToWindowDevice } from '../window-device/addToWindowDevice';
import { phoneSettings } from '../window-device/phoneSettings';
import type { PlayedAppStore, PlayedPurchase } from '../window-device/types';
import { device } from './device';
import type { InAppPurchases } from './in-app-purchases';

const appStore = phoneSettings<PlayedAppStore>('app-store', { answer: 'buy', pending: [], finished: [] });

addToWindowDevice({ appStore });

const prices: Readonly<Record<string, string>> = {
  LargePack: '$9.99',
  MediumPack: '$6.99',
  SmallPack: '$3.99',
  large_pack: '$9.99',
  medium_pack: '$6.99',
  small_pack: '$3.99',
};

const toStorePurchase = (purchase: PlayedPurchase) => ({
  ...purchase,
  async finish() {
    const { receipt } = purchase;
    // Filters the list as it is now, not as it was at the purchase, so whatever was bought in
    // between stays pending.
    appStore.pending = appStore.pending.filter((other) => other.receipt !== receipt);
    appStore.finished = [...appStore.finished, receipt];
  },
});

export const inAppPurchases: InAppPurchases = {
  // Ids without a price are dropped, so the result can be shorter than the request.
  getProducts: async (ids) => ids.filter((id) => prices[id]).map((id) => ({ id, price: prices[id] })),
  async buy(productId, buyer) {
    if (appStore.answer === 'fail') throw new Error('The app store is closed');
    if (appStore.answer === 'cancel') return [];
    // The local network reads the product from an iPhone's receipt.
    const receipt = device.os === 'ios' ? `${productId}:${crypto.randomUUID()}` : crypto.randomUUID();
    const purchase = { productId, buyer, receipt };
    appStore.pending = [...appStore.pending, purchase];
    return [toStorePurchase(purchase)];
  },
  getPending: async () => appStore.pending.map(toStorePurchase),
};
