import { openSignRawModal } from '@/shared/signing/openSignRawModal';
import { asNanoAmount } from '@/utils/amounts/amount';
import { startTestEngine, type TestEngine } from '@/wallet/testing/startTestEngine';
import { requestSignature } from './requestSignature';

jest.mock('@/shared/signing/openSignRawModal');

let engine: TestEngine;
beforeAll(async () => {
  engine = await startTestEngine();
});
afterAll(() => engine.close());

test('a phone whose clock is behind leaves as much time as any other', async () => {
  const { wallet, localnet } = engine;
  await localnet.chains.mainnet.advance(900);
  await requestSignature(wallet, [{ address: wallet.address.ton.raw, amount: asNanoAmount(1n) }], {});
  const [{ valid_until = 0 }, { expires_sec }] = jest.mocked(openSignRawModal).mock.calls[0];
  expect(expires_sec).toBe(valid_until);
  expect(valid_until - localnet.chains.mainnet.now()).toBeGreaterThan(590);
});
