import { playExpoModules } from '../expo-modules';
import { host } from '../host';
import { later } from '../runtime';

// The store on the other side of expo-iap, whose users always pay.

const { platform } = host;

/** Paid for, and not finished by the app. */
let pending: { id: string }[] = [];
/** Receipts of the purchases that the app has finished. */
export const finished: string[] = [];

const list = (ids: string[]) =>
  later(() => ids.map((id) => ({ id, platform, type: 'in-app', displayPrice: '$9.99' })));

let count = 0;

function buy(productId: string, buyer: object) {
  count += 1;
  // The local network reads the product from an iPhone's receipt.
  const receipt = `${productId}:phone-${count}`;
  const purchase = {
    id: receipt,
    transactionId: receipt,
    purchaseToken: receipt,
    productId,
    purchaseState: 'purchased',
    transactionDate: host.now(),
    store: platform === 'ios' ? 'apple' : 'google',
    quantity: 1,
    isAutoRenewing: false,
    ...buyer,
  };
  pending.push(purchase);
  return purchase;
}

const listPending = () => later(() => pending);

const finish = (receipt: string) =>
  later(() => {
    pending = pending.filter(({ id }) => id !== receipt);
    finished.push(receipt);
  });

const android = {
  fetchProducts: (_type: string, ids: string[]) => list(ids),
  requestPurchase: ({ skus, obfuscatedAccountId }: { skus: string[]; obfuscatedAccountId: string }) =>
    later(() => skus.map((sku) => buy(sku, { obfuscatedAccountIdAndroid: obfuscatedAccountId }))),
  getAvailableItems: listPending,
  consumePurchaseAndroid: finish,
};

const ios = {
  fetchProducts: ({ skus }: { skus: string[] }) => list(skus),
  requestPurchase: ({ request }: { request: { apple: { sku: string; appAccountToken: string } } }) => {
    const { sku, appAccountToken } = request.apple;
    return later(() => buy(sku, { appAccountToken: appAccountToken.toUpperCase() }));
  },
  getPendingTransactionsIOS: listPending,
  finishTransaction: ({ id }: { id: string }) => finish(id),
};

playExpoModules({
  ExpoIap: { initConnection: () => later(() => true), ...(platform === 'ios' ? ios : android) },
});
