import { playExpoModules } from '../expo-modules';
import { host } from '../host';
import { later } from '../runtime';

// The store on the other side of expo-iap, whose users always pay.

const { platform } = host;

/** Receipts of the purchases that the app has finished. */
export const finished: string[] = [];

const list = (ids: string[]) =>
  later(() => ids.map((id) => ({ id, platform, type: 'in-app', displayPrice: '$9.99' })));

let count = 0;

const buy = (productId: string) => {
  count += 1;
  // The local network reads the product from an iPhone's receipt.
  const receipt = `${productId}:phone-${count}`;
  return {
    id: receipt,
    transactionId: receipt,
    purchaseToken: receipt,
    productId,
    purchaseState: 'purchased',
  };
};

const finish = (receipt: string) => later(() => void finished.push(receipt));

const android = {
  fetchProducts: (_type: string, ids: string[]) => list(ids),
  requestPurchase: ({ skus }: { skus: string[] }) => later(() => skus.map(buy)),
  consumePurchaseAndroid: finish,
};

const ios = {
  fetchProducts: ({ skus }: { skus: string[] }) => list(skus),
  requestPurchase: ({ request }: { request: { apple: { sku: string } } }) =>
    later(() => buy(request.apple.sku)),
  finishTransaction: ({ id }: { id: string }) => finish(id),
};

playExpoModules({
  ExpoIap: { initConnection: () => later(() => true), ...(platform === 'ios' ? ios : android) },
});
