/*
 * Tests keys, addresses, hashes and signatures against fixed values, then runs TronService with a
 * real client against a local network. There an estimate fetches a request, which send signs and
 * publishes; a mock replaces a single call where a forged or lost answer is needed. The client is
 * made before the network has started, which works because the host is read from the config later.
 * Mocks are restored after each test, so the next one reaches the network again.
 */
import { keyPairFromSeed } from '@ton/crypto';
import { asPlainAmount } from '@/utils/amounts/amount';
import { HttpError } from '@/utils/requests/http';
import { getTimeSec } from '@/utils/timing/getTimeSec';
import type { Localnet } from '../../../localnet/server';
import { config } from '../config/config';
import { MismatchError, UnknownOutcomeError } from '../send/errors';
import { startTestNetwork } from '../testing/startTestNetwork';
import { createTronOwnerAddress, signHash, tonPKToTronPK } from './keys';
import { hashRequest } from './signing';
import { seeIfValidTronAddress, TronAddress } from './TronAddress';
import { createTronApiInstance, type RelayRequest } from './TronAPI';
import { TronService } from './TronService';

// The keys, hashes and the signature that are expected here were computed with ethers.

const { secretKey } = keyPairFromSeed(Buffer.alloc(32, 1));
/**
 * The address that belongs to the key above, so the relay can match signatures made with that key
 * to it.
 */
const owner = 'TUYRYpw733bjQeVNhoEWhUy3pPS18Yc8HP';
const contract = 'TJmmqjb1DK9TTZbQXzRQ2AuA94z4gKAPFh';
const receiver = 'TQooBX9o8iSSprLWW96YShBogx7Uwisuim';

test('a TON key has its Tron key and address', () => {
  expect(tonPKToTronPK(secretKey)).toBe('d5f82f622ea2667ca67e9cf1ea57cb35d89a704290b6b06acbc8e7602e4b6650');
  expect(createTronOwnerAddress(secretKey)).toBe(owner);
  expect(TronAddress.hexToBase58('0xcbbA7714EF82Ad535Bcdd029741Db16cf2f64592')).toBe(owner);
  expect(TronAddress.base58Tohex(owner)).toBe('41cbba7714ef82ad535bcdd029741db16cf2f64592');
});

test.each([
  ['an address', owner, true],
  ['a typo', owner.replace(/.$/, 'z'), false],
  ['another prefix', '1111111111111111111114oLvT2', false],
  ['no Base58', 'T0', false],
  ['nothing', '', false],
])('%s, "%s", is valid: %s', (_, text, isValid) => {
  expect(seeIfValidTronAddress(text)).toBe(isValid);
});

test('a request is hashed and signed', () => {
  const request = {
    feeReceiver: receiver,
    feeToken: contract,
    fee: '1500000',
    deadline: 1_700_000_000,
    nonce: 9,
    messages: [],
  };
  // The data covers both padding cases: 33 bytes spill into a second word that needs filling, and
  // a bare 0x leaves nothing but a length of zero. The values come once as a string and once as a
  // number.
  const messages = [
    { to: contract, value: '0', data: `0x${'ab'.repeat(33)}` },
    { to: receiver, value: 5, data: '0x' },
  ];
  expect(hashRequest(request, contract, 7)).toBe(
    '0xa996ef63d9ed85a83e43ac4e91e65bf64a547748514ceb37b0deb86186c4b2ed',
  );
  const hash = hashRequest({ ...request, messages }, contract, 7);
  expect(hash).toBe('0x4cae29eb80874a78a32ffedb7463d08a932321798fe418259867f8dd8c01d3f3');
  expect(signHash(hash, secretKey)).toBe(
    '0x7a1aa5c8459ab51d173441db9ac01091181c95c91271d9518f0c6a8091e068fd7d338f5ef3d4dff2a3567e93c2d5d0d1a3a450671b7515c06f5f9e09ac9a67381b',
  );
  // One more than the largest uint32, which is 4294967295.
  expect(() => hashRequest({ ...request, nonce: 2 ** 32 }, contract, 7)).toThrow('no uint32');
});

describe('the relay', () => {
  const tronapi = createTronApiInstance();
  const service = new TronService({ tron: { owner } }, tronapi);
  // Seven decimals where the token has six. The last one is cut off, not rounded: 1.2345679
  // becomes 1234567, where rounding would give 1234568.
  const transfer = { to: receiver, amount: asPlainAmount('1.2345679'), tokenAddress: contract };
  let localnet: Localnet;

  beforeAll(async () => {
    localnet = await startTestNetwork();
    await config.set({ tronapiHost: localnet.url });
  });
  afterEach(() => jest.restoreAllMocks());
  afterAll(() => localnet.close());

  test('estimates a transfer and gets its request back signed', async () => {
    const before = getTimeSec();
    const { request } = await service.estimate(transfer);
    // The last 64 digits of the call are its second argument, the amount.
    expect(BigInt(`0x${request.messages[0].data.slice(-64)}`)).toBe(1_234_567n);
    // The clock may tick during the estimate, so the deadline is held between the times before and
    // after it, each plus the lifetime of 600 seconds.
    expect(request.deadline).toBeGreaterThanOrEqual(before + 600);
    expect(request.deadline).toBeLessThanOrEqual(getTimeSec() + 600);

    const { walletImplementation, chainId } = await tronapi.settings.getSettings();
    const hash = hashRequest(request, walletImplementation, chainId);
    // Without a mock implementation the spy lets requests through and just records them.
    const sent = jest.spyOn(globalThis, 'fetch');
    await service.send(secretKey, request);
    // send fetches the settings first, so the publish is the last call.
    const [url, init] = sent.mock.lastCall ?? [];
    expect(url).toBe(`${localnet.url}/api/v2/wallet/${owner}/publish`);
    expect(JSON.parse(String(init?.body))).toEqual({ request, hash, signature: signHash(hash, secretKey) });
  });

  type Message = RelayRequest['messages'][number];
  // Each case changes one thing in an honest request. The amount 1234567 is 0x12d687 in hex, so a
  // final f alters it. For the recipient, 40 characters are skipped: 0x, 8 digits of selector, 24
  // of padding and the first 3 bytes of the account id; the fourth byte then becomes 00.
  test.each<[string, (message: Message) => Partial<RelayRequest>]>([
    ['another amount', (it) => ({ messages: [{ ...it, data: it.data.replace(/.$/, 'f') }] })],
    ['another recipient', (it) => ({ messages: [{ ...it, data: it.data.replace(/(?<=^.{40})../, '00') }] })],
    ['another token', (it) => ({ messages: [{ ...it, to: owner }] })],
    ['TRX on top', (it) => ({ messages: [{ ...it, value: 1 }] })],
    ['a second message', (it) => ({ messages: [it, it] })],
    ['a fee in another token', () => ({ feeToken: owner })],
  ])('gets nothing signed with %s', async (_, forge) => {
    // The honest request has to be fetched before the mock takes the place of estimate.
    const { request } = await service.estimate(transfer);
    const forged = { ...request, ...forge(request.messages[0]) };
    jest.spyOn(tronapi.wallet, 'estimate').mockResolvedValue({ request: forged });
    await expect(service.estimate(transfer)).rejects.toThrow(MismatchError);
  });

  test('refuses, and the send fails', async () => {
    const { request } = await service.estimate(transfer);
    // The fee is part of what is signed, and the relay turns down one that differs from its
    // estimate.
    await expect(service.send(secretKey, { ...request, fee: 1 })).rejects.toMatchObject({ status: 400 });
    const { secretKey: stranger } = keyPairFromSeed(Buffer.alloc(32, 2));
    // Another key gives a well-formed signature, but not one of the owner's.
    await expect(service.send(stranger, request)).rejects.toMatchObject({ status: 403 });
  });

  test('may have sent what it left without an answer', async () => {
    const { request } = await service.estimate(transfer);
    // An error without a status stands for a lost answer: the relay may have published the request
    // all the same, so the send can't be reported as failed.
    jest.spyOn(tronapi.wallet, 'publish').mockRejectedValue(new HttpError('Network Error'));
    await expect(service.send(secretKey, request)).rejects.toThrow(UnknownOutcomeError);
  });
});
