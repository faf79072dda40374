import {
  fetchProducts,
  finishTransaction,
  getAvailablePurchases,
  getPendingTransactionsIOS,
  initConnection,
  isUserCancelledError,
  type Purchase,
  requestPurchase,
} from 'expo-iap';
import { Platform } from 'react-native';

export interface StoreProduct {
  id: string;
  /** In the user's currency, as the store writes it. */
  price: string;
}

/** Something that the user has paid for. The store lists it as pending until it is finished. */
export interface StorePurchase {
  productId: string;
  /** The wallet that has bought; absent for what was bought outside the app. */
  buyer?: string;
  /** What a service checks with the store: the transaction's id on iOS, the purchase's token on Android. */
  receipt: string;
  /** The user has got what they paid for, and may buy it again. */
  finish(): Promise<void>;
}

/** Consumable products of the phone's app store. */
export interface InAppPurchases {
  getProducts(ids: readonly string[]): Promise<StoreProduct[]>;
  /** Resolves with nothing when the user changes their mind. The store keeps the buyer, a UUID, with the purchase. */
  buy(productId: string, buyer: string): Promise<StorePurchase[]>;
  getPending(): Promise<StorePurchase[]>;
}

let connection: Promise<boolean> | undefined;

/** The connection stays for as long as the app runs. One that failed is tried again. */
async function connect() {
  connection ??= initConnection();
  const isConnected = await connection.catch(() => false);
  if (isConnected) return;
  connection = undefined;
  throw new Error('The app store is not available');
}

function getBuyer(purchase: Purchase) {
  // The App Store writes a UUID in capitals.
  if ('appAccountToken' in purchase) return purchase.appAccountToken?.toLowerCase();
  if ('obfuscatedAccountIdAndroid' in purchase) return purchase.obfuscatedAccountIdAndroid ?? undefined;
  return undefined;
}

function toStorePurchases(purchases: readonly Purchase[]): StorePurchase[] {
  return purchases.flatMap((purchase) => {
    const receipt = Platform.OS === 'ios' ? (purchase.transactionId ?? purchase.id) : purchase.purchaseToken;
    // What is to be paid at a shop's till is not bought yet, and what was refunded no longer is.
    const isRefunded = 'revocationDateIOS' in purchase && purchase.revocationDateIOS;
    if (!receipt || purchase.purchaseState === 'pending' || isRefunded) return [];
    const finish = () => finishTransaction({ purchase, isConsumable: true });
    return { productId: purchase.productId, buyer: getBuyer(purchase), receipt, finish };
  });
}

export const inAppPurchases: InAppPurchases = {
  async getProducts(ids) {
    await connect();
    const products = (await fetchProducts({ skus: [...ids], type: 'in-app' })) ?? [];
    return products.map(({ id, displayPrice }) => ({ id, price: displayPrice }));
  },
  async buy(productId, buyer) {
    await connect();
    try {
      const request = {
        apple: { sku: productId, appAccountToken: buyer },
        google: { skus: [productId], obfuscatedAccountId: buyer },
      };
      const bought = await requestPurchase({ request, type: 'in-app' });
      return toStorePurchases([bought ?? []].flat());
    } catch (error) {
      if (isUserCancelledError(error)) return [];
      throw error;
    }
  },
  async getPending() {
    await connect();
    // On iOS a consumable is never among the available ones.
    return toStorePurchases(
      await (Platform.OS === 'ios' ? getPendingTransactionsIOS() : getAvailablePurchases()),
    );
  },
};
