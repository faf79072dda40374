/*
 * Checks that a wallet can prove its owner and get a token, and that altered proofs are refused.
 * The helper prove takes the payload from the server, signs it as a wallet would and posts the
 * result, while each test changes one part or none. The people and the network are made once and
 * shared by all the tests.
 */
import { createHash } from 'node:crypto';
import { beginCell, storeStateInit } from '@ton/core';
import { sign } from '@ton/crypto';
import { read } from '../../http/tokens';
import { PROOF_DOMAIN } from '../proof/check';
import { type Person, TestNetwork } from '../test-network';

let network: TestNetwork;
let ann: Person;
let eve: Person;

beforeAll(async () => {
  network = await TestNetwork.start();
  ann = await network.person();
  eve = await network.person();
});

afterAll(() => network.close());

/**
 * The signer provides the key and init the contract that is sent along. The claimed address isn't
 * here, because it stays Ann's whatever else changes.
 */
interface Claim {
  signer: Person;
  site: string;
  timestamp: number;
  payload: string;
  init: Person;
}

async function payload(): Promise<string> {
  return (await network.get('/v2/tonconnect/payload')).body.payload;
}

/** Ann's proof, or one with something wrong about it. */
async function prove(change: Partial<Claim> = {}) {
  // The change is spread last, so it replaces the defaults, which alone make a proof that passes.
  const claim = { signer: ann, init: ann, site: PROOF_DOMAIN, timestamp: network.chain.now(), ...change };
  // A fresh payload is fetched only if the claim brings none, which lets a test send the same one
  // twice.
  const words = claim.payload ?? (await payload());
  // Bytes 0 to 3 hold the length of the site and bytes 4 to 11 the time, both little-endian. The
  // message below puts the site between the two parts.
  const numbers = Buffer.alloc(12);
  numbers.writeUInt32LE(Buffer.byteLength(claim.site));
  numbers.writeBigUInt64LE(BigInt(claim.timestamp), 4);
  // The server must build the same bytes to check the signature, so order and widths matter. The
  // four zero bytes are workchain 0.
  const message = Buffer.concat([
    Buffer.from('ton-proof-item-v2/'),
    Buffer.alloc(4),
    ann.address.hash,
    numbers.subarray(0, 4),
    Buffer.from(claim.site),
    numbers.subarray(4),
    Buffer.from(words),
  ]);
  const hash = createHash('sha256').update(message).digest();
  // The message is hashed, framed with a prefix and hashed again; the signature covers only that
  // second hash.
  const framed = Buffer.concat([Buffer.from([0xff, 0xff]), Buffer.from('ton-connect'), hash]);
  const signature = sign(createHash('sha256').update(framed).digest(), claim.signer.keys.secretKey);
  const init = beginCell().store(storeStateInit(claim.init.wallet.init)).endCell();
  return network.post('/v2/wallet/auth/proof', {
    address: ann.id,
    proof: {
      timestamp: claim.timestamp,
      domain: { length_bytes: Buffer.byteLength(claim.site), value: claim.site },
      signature: signature.toString('base64'),
      payload: words,
      state_init: init.toBoc().toString('base64'),
    },
  });
}

test('a wallet that was never used proves whose it is', async () => {
  const { status, body } = await prove();
  expect(status).toBe(200);
  expect(read(body.token)).toMatchObject({ network: 'mainnet' });
  expect(read(body.token)?.address.toRawString()).toBe(ann.id);
});

// The changes are functions because this table is built while the file loads, before beforeAll has
// created eve and the network.
test.each<[string, () => Partial<Claim>]>([
  ["a stranger's signature", () => ({ signer: eve })],
  ["a stranger's signature with the stranger's contract", () => ({ signer: eve, init: eve })],
  ['a proof made for another site', () => ({ site: 'prizes.example' })],
  ['an old proof', () => ({ timestamp: network.chain.now() - 86_400 })],
  ['a payload that was never handed out', () => ({ payload: 'mine' })],
])('%s is refused', async (_, change) => {
  const { status, body } = await prove(change());
  expect(status).toBe(401);
  expect(Object.keys(body)).toEqual(['error']);
});

// Both proofs carry the same payload and are otherwise correct, so the second fails only because
// the first has used the payload up.
test('a payload is good for one proof', async () => {
  const words = await payload();
  expect((await prove({ payload: words })).status).toBe(200);
  expect((await prove({ payload: words })).status).toBe(401);
});
