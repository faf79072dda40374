/*
 * Tests the chain's clock, the bytes of a proof's message and the life of a proof token. The clock
 * and message tests use a fake clock source, while the token tests run against a local network
 * that checks proofs and issues tokens. The clock's correction is shared by the whole module, so
 * it carries over from one test to the next.
 */
import { keyPairFromSeed } from '@ton/crypto';
import { secureStore } from '@/platform/system/secure-store';
import { getTimeSec } from '@/utils/timing/getTimeSec';
import { read as readToken } from '../../../localnet/http/tokens';
import type { Localnet } from '../../../localnet/server';
import { WalletVersion } from '../contracts/versions';
import { getWalletContract } from '../contracts/wallet-contract';
import { Skyvane } from '../indexer/Skyvane';
import { WalletNetwork } from '../model/WalletNetwork';
import { startTestNetwork } from '../testing/startTestNetwork';
import { getTimeoutFromLiteserverSafely } from './chain-clock';
import { TonProofManager } from './TonProofManager';
import { createTonProof, createUnsignedTonProof } from './ton-proof';

const keyPair = keyPairFromSeed(Buffer.alloc(32, 1));
/**
 * Workchain -1 and a domain with a two-byte letter tell signed from unsigned numbers, and bytes
 * from characters.
 */
const request = { address: `-1:${'ab'.repeat(32)}`, domain: 'é.ton', payload: 'hi', walletStateInit: 'init' };

let localnet: Localnet;
/**
 * The address is read through a function because `localnet` is assigned only in `beforeAll`.
 */
const skyvane = new Skyvane({ baseUrl: () => localnet.url, baseHeaders: () => ({}) });
const clockAt = (time: number) => ({ liteserver: { getRawTime: async () => ({ time }) } });
const createManager = (identifier: string) => new TonProofManager(identifier, WalletNetwork.mainnet, skyvane);

beforeAll(async () => {
  localnet = await startTestNetwork();
});
afterEach(() => jest.restoreAllMocks());
afterAll(() => localnet.close());

// Expects an uncorrected clock at the start, so it has to run before tests that make the chain
// tell another time.
test("a transfer's timeout follows the chain's clock, and without an answer the phone's, corrected", async () => {
  const phone = jest.spyOn(Date, 'now').mockReturnValue(5_000_999);
  const offline = { liteserver: { getRawTime: () => Promise.reject(new Error('Network Error')) } };
  expect(await getTimeoutFromLiteserverSafely(offline)).toBe(5300);
  // The phone says 5000 and the chain 1000, so a correction of -4000 is remembered besides the
  // result of 1000 + 300.
  expect(await getTimeoutFromLiteserverSafely(clockAt(1000))).toBe(1300);
  expect(await getTimeoutFromLiteserverSafely(clockAt(1000), 60)).toBe(1060);

  phone.mockReturnValue(5_100_999);
  // 100 seconds later without an answer: 5100 - 4000 + 300 = 1400.
  expect(await getTimeoutFromLiteserverSafely(offline)).toBe(1400);
});

test('the message has a signed workchain and counts the domain in bytes', async () => {
  // The time has five different bytes, so that the expected 05 04 03 02 01, padded to eight bytes,
  // proves the little-endian order.
  const { messageBuffer, proof } = await createUnsignedTonProof(clockAt(0x01_0203_0405), request);
  const hex = (text: string) => Buffer.from(text).toString('hex');
  expect(messageBuffer.toString('hex')).toBe(
    [
      hex('ton-proof-item-v2/'),
      'ffffffff',
      'ab'.repeat(32),
      '06000000',
      hex('é.ton'),
      '0504030201000000',
      hex('hi'),
    ].join(''),
  );
  expect(proof.domain).toEqual({ length_bytes: 6, value: 'é.ton' });
});

// The address fails while the message is being built, the short key while it is signed. Both must
// surface as the same error. `bad` is spread last to replace the good value.
test.each([{ address: 'nowhere' }, { secretKey: Buffer.alloc(3) }])(
  'a proof fails for bad input (%#)',
  (bad) =>
    expect(createTonProof(clockAt(getTimeSec()), { ...request, ...keyPair, ...bad })).rejects.toThrow(
      'Failed to create proof',
    ),
);

test("the token names the key's v4R2 address, and lasts until the wallet is removed", async () => {
  const manager = createManager('kept');
  // Undefined means success here; null would mean failure.
  expect(await manager.obtainProof(keyPair)).toBeUndefined();
  const { address } = getWalletContract(WalletVersion.v4R2, keyPair.publicKey, 0, WalletNetwork.mainnet);
  expect(readToken(manager.tonProofToken ?? '')?.address.toRawString()).toBe(address.toRawString());

  // A new manager with the same identifier stands for a restart: it finds the token in the secure
  // store.
  const restarted = createManager('kept');
  await restarted.rehydrate();
  expect(restarted.tonProofToken).toBe(manager.tonProofToken);

  restarted.destroy();
  expect(await secureStore.getItem('proof-kept')).toBeNull();
});

test('a refused proof leaves the token as it was', async () => {
  const manager = createManager('refused');
  manager.tonProofToken = 'old';
  // Another seed's key signs for the first key's address, so the signature doesn't fit the account
  // and no token is issued.
  const { secretKey } = keyPairFromSeed(Buffer.alloc(32, 2));
  expect(await manager.obtainProof({ ...keyPair, secretKey })).toBeNull();
  expect([manager.tonProofToken, await secureStore.getItem('proof-refused')]).toEqual(['old', null]);
});

test('a token that arrives after the wallet was removed is not stored', async () => {
  const manager = createManager('removed');
  // Not awaited on purpose: the wallet is destroyed while the request is still under way.
  const obtaining = manager.obtainProof(keyPair);
  manager.destroy();
  await obtaining;
  expect(await secureStore.getItem('proof-removed')).toBeNull();
});
