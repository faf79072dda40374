/*
 * Checks the expiry and the signing wallet that `requestSignature` hands to the mocked modal,
 * against a local chain.
 */
import { openSignRawModal } from '@/shared/signing/openSignRawModal';
import { asNanoAmount } from '@/utils/amounts/amount';
import { startTestEngine, type TestEngine } from '@/wallet/testing/startTestEngine';
import type { Wallet } from '@/wallet/Wallet';
import { requestSignature } from './requestSignature';

jest.mock('@/shared/signing/openSignRawModal');

let engine: TestEngine;
beforeAll(async () => {
  engine = await startTestEngine();
});
afterAll(() => engine.close());

const ask = (wallet: Wallet) =>
  requestSignature(wallet, [{ address: wallet.address.ton.raw, amount: asNanoAmount(1n) }], {});

test('a phone whose clock is behind leaves as much time as any other', async () => {
  const { wallet, localnet } = engine;
  // Puts the chain ahead by more than the 600 seconds a request lives, so an expiry counted from
  // the phone's clock would already be past.
  await localnet.chains.mainnet.advance(900);
  await ask(wallet);
  const [{ valid_until = 0 }, { expires_sec }] = jest.mocked(openSignRawModal).mock.calls[0];
  expect(expires_sec).toBe(valid_until);
  // Ten of the 600 seconds may pass while the test runs.
  expect(valid_until - localnet.chains.mainnet.now()).toBeGreaterThan(590);
});

test('the wallet that it is for signs, also while another is current', async () => {
  await engine.addWallet();
  await ask(engine.wallet);
  // The identifier goes in as the modal's last argument.
  expect(jest.mocked(openSignRawModal).mock.lastCall?.at(-1)).toBe(engine.wallet.identifier);
});
