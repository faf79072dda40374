/*
 * Checks the replies to a connect request against a proof message built here byte by byte, not
 * with the builder's own code. One builder, whose request has a proof, an unknown item and an
 * address, serves all tests. They differ in who signs: a secret key, an outside signer or a
 * Ledger. The chain clock is mocked, so the timestamp in claim and message is known.
 */
import { keyPairFromSeed, sha256_sync, signVerify } from '@ton/crypto';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { WalletVersion } from '@/wallet/contracts/versions';
import { getStateInit, getWalletContract } from '@/wallet/contracts/wallet-contract';
import { WalletNetwork } from '@/wallet/model/WalletNetwork';
import { getRawTimeFromLiteserverSafely } from '@/wallet/proof/chain-clock';
import { ConnectReplyBuilder, isUnsignedTonProofItem } from './ConnectReplyBuilder';
import type { TonProofItem } from './protocol';

jest.mock('@/wallet/proof/chain-clock');

const { secretKey, publicKey } = keyPairFromSeed(Buffer.alloc(32, 7));
const HASH = 'ab'.repeat(32);
const ADDRESS = `-1:${HASH}`;
/**
 * The bytes differ, so a wrong byte order would show. The message holds the time as eight bytes,
 * lowest first: 01 00 00 65 and four zeros. The workchain -1 of `ADDRESS` becomes ffffffff.
 */
const TIME = 0x65000001;

const builder = new ConnectReplyBuilder(
  {
    manifestUrl: 'https://cdn.test/manifest.json',
    items: [{ name: 'ton_proof', payload: 'nönce' }, { name: 'email' }, { name: 'ton_addr' }],
  },
  { url: 'https://shop.test:8443/pay', name: 'Shop', iconUrl: '' },
);

/**
 * The domain is the host alone, without port 8443 or path: "shop.test" has 9 bytes, written as
 * 09000000 in the message.
 */
const claim = { timestamp: TIME, domain: { lengthBytes: 9, value: 'shop.test' }, payload: 'nönce' };

/** As the app's server lays it out. */
const message = Buffer.concat([
  Buffer.from('ton-proof-item-v2/'),
  Buffer.from(`ffffffff${HASH}09000000`, 'hex'),
  Buffer.from('shop.test'),
  Buffer.from('0100006500000000', 'hex'),
  Buffer.from('nönce'),
]);

beforeEach(() => jest.mocked(getRawTimeFromLiteserverSafely).mockResolvedValue(TIME));

test("every item is answered in its place, with a proof that the app's server accepts", async () => {
  // The last argument picks the network: true gives "-3", false "-239".
  const items = await builder.createReplyItems(ADDRESS, secretKey, publicKey, 'state', true);
  expect(items).toEqual([
    { name: 'ton_proof', proof: { ...claim, signature: expect.any(String) } },
    { name: 'email', error: { code: 400 } },
    {
      name: 'ton_addr',
      address: ADDRESS,
      network: '-3',
      publicKey: publicKey.toString('hex'),
      walletStateInit: 'state',
    },
  ]);

  // The signature covers a hash of a prefix and the message's hash. `latin1` keeps each \xff a
  // single byte; UTF-8 would make it two and change the digest.
  const digest = sha256_sync(
    Buffer.concat([Buffer.from('\xff\xffton-connect', 'latin1'), sha256_sync(message)]),
  );
  const signature = Buffer.from((items[0] as TonProofItem).proof.signature, 'base64');
  expect(signVerify(digest, signature, publicKey)).toBe(true);
});

test('a proof that fails is an error item, and the address is still answered', async () => {
  // A key of three bytes can't sign. The address item needs just the public key, so it isn't
  // affected.
  const [proof, , account] = await builder.createReplyItems(ADDRESS, Buffer.alloc(3), publicKey, '', false);
  expect(proof).toEqual({
    name: 'ton_proof',
    error: { code: 0, message: expect.stringMatching(/^Wallet internal error: ./) },
  });
  expect(account).toMatchObject({ network: '-239' });
});

test('an outside signer gets the message to sign', async () => {
  // The signer receives the raw message, not its digest, and the claim has no signature yet.
  const items = await builder.createReplyItemsWithHardware(ADDRESS, publicKey, '', false);
  expect(items.filter(isUnsignedTonProofItem)).toEqual([
    { name: 'ton_proof', proof: claim, messageBuffer: message },
  ]);
});

test('a Ledger signs the claim that is sent, and its cancellation reaches the caller', async () => {
  const ask = jest.fn().mockResolvedValueOnce('signed');
  const contract = getWalletContract(WalletVersion.v4R2, publicKey, 0, WalletNetwork.mainnet);
  const wallet = { contract, isTestnet: false, signer: { obtainLedgerProof: ask } };
  // Passes the address in its friendly form, while the reply is expected to carry the raw one.
  const connect = (signal?: AbortSignal) =>
    builder.createLedgerReplyItems(contract.address.toString(), publicKey, wallet, signal);

  expect(await connect()).toMatchObject([
    { proof: { ...claim, signature: 'signed' } },
    { name: 'email' },
    { address: contract.address.toRawString(), walletStateInit: getStateInit(contract) },
  ]);
  expect(ask).toHaveBeenCalledWith({ domain: 'shop.test', timestamp: TIME, payload: Buffer.from('nönce') });

  // Unlike the signing failure above, a cancellation doesn't become an error item: it rejects the
  // whole reply.
  ask.mockRejectedValueOnce(new CanceledActionError());
  await expect(connect()).rejects.toThrow(CanceledActionError);
  // Drops the calls counted so far, so that the last check speaks for the aborted attempt alone:
  // the signal is heeded before the device is asked.
  ask.mockClear();
  await expect(connect(AbortSignal.abort())).rejects.toThrow(CanceledActionError);
  expect(ask).not.toHaveBeenCalled();
});
