import { inAppPurchases } from '@/platform/system/in-app-purchases';
import type { Wallet } from '@/wallet/Wallet';
import { buyPack, restorePurchases } from './purchases';

jest.mock('@/platform/system/in-app-purchases', () => ({
  inAppPurchases: { buy: jest.fn(), getPending: jest.fn() },
}));

test('what is being handed over is not restored at the same time', async () => {
  const purchase = { productId: 'small_pack', receipt: 'receipt', finish: async () => {} };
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
