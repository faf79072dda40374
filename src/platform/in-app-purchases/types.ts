export interface StoreProduct {
  id: string;
  /** In the user's currency, as the store writes it. */
  price: string;
}

/** Something that the user has paid for. The store lists it as pending until it is finished. */
export interface StorePurchase {
  productId: string;
  /** What a service checks with the store: the transaction's id on iOS, the purchase's token on Android. */
  receipt: string;
  /** The user has got what he paid for, and may buy it again. */
  finish(): Promise<void>;
}

/** Consumable products of the phone's app store. */
export interface InAppPurchases {
  getProducts(ids: readonly string[]): Promise<StoreProduct[]>;
  /** Resolves with nothing when the user changes his mind. */
  buy(productId: string): Promise<StorePurchase[]>;
  getPending(): Promise<StorePurchase[]>;
}
