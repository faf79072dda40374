import { inAppPurchases } from '@/platform/system/in-app-purchases';
import { useToastStore } from '@/store/toast';
import type { Wallet } from '@/wallet/Wallet';
import { buyPack, restorePurchases, resumePurchase } from './purchases';

jest.mock('@/platform/system/in-app-purchases', () => ({
  inAppPurchases: { buy: jest.fn(), getPending: jest.fn() },
}));

const purchase = { productId: 'small_pack', receipt: 'receipt', finish: jest.fn(async () => {}) };

test('what is being handed over is not restored at the same time', async () => {
  jest.mocked(inAppPurchases.buy).mockResolvedValue([purchase]);
  jest.mocked(inAppPurchases.getPending).mockResolvedValue([purchase]);
  const handOver = jest.fn(async () => undefined);
  const battery = { makeIosPurchase: handOver, makeAndroidPurchase: handOver };
  const wallet = { battery, tonProof: { tonProofToken: 'token' } } as unknown as Wallet;

  await Promise.all([buyPack(wallet, 'small_pack'), restorePurchases(wallet)]);
  expect(handOver).toHaveBeenCalledTimes(1);
  await restorePurchases(wallet);
  expect(handOver).toHaveBeenCalledTimes(2);
});

test('a purchase that was cut off is credited to its buyer alone, and without one nothing shows', async () => {
  const handOver = jest.fn(async () => [{ transaction_id: purchase.receipt }]);
  const createWallet = (identifier: string) =>
    ({
      identifier,
      battery: { makeIosPurchase: handOver },
      tonProof: { tonProofToken: 'token' },
    }) as unknown as Wallet;
  const [buyer, other] = [createWallet('buyer'), createWallet('other')];

  // The app ends while the phone's store is open.
  jest.mocked(inAppPurchases.buy).mockResolvedValue([]);
  await buyPack(buyer, purchase.productId);
  jest.mocked(inAppPurchases.getPending).mockResolvedValue([purchase]);
  await resumePurchase(other);
  expect(handOver).not.toHaveBeenCalled();
  await resumePurchase(buyer);
  expect(purchase.finish).toHaveBeenCalledTimes(1);

  useToastStore.getState().actions.hide();
  const shown = useToastStore.getState().currentToast;
  jest.mocked(inAppPurchases.getPending).mockRejectedValue(new Error('The app store is closed'));
  await resumePurchase(buyer);
  expect(useToastStore.getState().currentToast).toBe(shown);

  // Another wallet opens the store: the purchase could be either's.
  jest.mocked(inAppPurchases.getPending).mockResolvedValue([purchase]);
  await buyPack(other, purchase.productId);
  await resumePurchase(other);
  await resumePurchase(buyer);
  expect(handOver).toHaveBeenCalledTimes(1);
  await restorePurchases(buyer);
  expect(handOver).toHaveBeenCalledTimes(2);
});
