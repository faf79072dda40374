/*
 * Checks how account addresses are parsed, compared and printed, and which wallet addresses follow
 * from a key. The first tests share one account, written out in its friendly forms and raw, and
 * turn each form into the others. The last group compares `Address.fromPubkey` with contracts
 * built by the local chain's own table, so the expected values don't come from the code under
 * test.
 */
import { walletVersions } from '../../../localnet/chain/wallet-versions';
import { Address } from './Address';
import { AddressFormatter } from './AddressFormatter';

// One account in the forms that the TON documentation prints.
const raw = '0:83dfd552e63729b472fcbcc8c45ebcc6691702558b68ec7527e1ba403a0f31a8';
const bounceable = 'EQCD39VS5jcptHL8vMjEXrzGaRcCVYto7HUn4bpAOg8xqB2N';
const nonBounceable = 'UQCD39VS5jcptHL8vMjEXrzGaRcCVYto7HUn4bpAOg8xqEBI';
const testnet = 'kQCD39VS5jcptHL8vMjEXrzGaRcCVYto7HUn4bpAOg8xqKYH';
const testnetNonBounceable = '0QCD39VS5jcptHL8vMjEXrzGaRcCVYto7HUn4bpAOg8xqPvC';
/**
 * The same hash on another workchain is a different account.
 */
const masterchain = raw.replace('0:', '-1:');

// The last row passes an explicit undefined, which must leave the default in place and not replace
// it.
test.each([
  [{}, bounceable],
  [{ bounceable: false }, nonBounceable],
  [{ testOnly: true }, testnet],
  [{ bounceable: false, testOnly: true }, testnetNonBounceable],
  [{ testOnly: undefined }, bounceable],
])('with %j an account prints as %s', (options, friendly) => {
  const short = `${friendly.slice(0, 4)}...${friendly.slice(-4)}`;
  expect(new Address(raw).toAll(options)).toEqual({ friendly, raw, short });
  // The source text asks for the testnet and no bouncing, but the output follows the options: a
  // parsed address keeps the account, not the flags of its text.
  expect(new Address(testnetNonBounceable, options).toFriendly()).toBe(friendly);
});

test('the alphabet that links can carry is a choice', () => {
  // A hash of ones gives groups of six set bits, the one character that differs here between the
  // alphabets: "_" or "/". After "EQD", 254 such bits remain, which makes 42 whole characters.
  const account = new Address(`0:${'ff'.repeat(32)}`);
  expect(account.toFriendly()).toMatch(/^EQD_{42}/);
  expect(account.toFriendly({ urlSafe: false })).toMatch(/^EQD\/{42}/);
});

test('a formatter follows the network, also for what it has parsed already', () => {
  let isTestnet = false;
  const formatter = new AddressFormatter({ testOnly: () => isTestnet });
  // The undefined `testOnly` must not displace the formatter's function, or the address would stop
  // following the network.
  const address = formatter.parse(raw, { bounceable: false, testOnly: undefined });
  expect(address.toFriendly()).toBe(nonBounceable);

  isTestnet = true;
  expect(address.toFriendly()).toBe(testnetNonBounceable);
  // A flag given in the call wins over the function.
  expect(address.toFriendly({ testOnly: false })).toBe(nonBounceable);
  expect(address.toShort(6)).toBe('0QCD39...8xqPvC');
});

// Two empty texts aren't the same account, since neither is an address. The last row has a changed
// final character, so its checksum fails and it compares as unequal without throwing.
test.each([
  [raw, testnetNonBounceable, true],
  [bounceable, nonBounceable, true],
  [raw, masterchain, false],
  [raw, undefined, false],
  ['', '', false],
  [raw, `${bounceable.slice(0, -1)}A`, false],
])('%s and %s: the same account is %s', (one, other, isSame) => {
  expect(Address.compare(one, other)).toBe(isSame);
  expect(Address.compare(other, one)).toBe(isSame);
});

test.each([
  [raw, true, false],
  [nonBounceable, false, false],
  [testnet, true, true],
])('%s asks for bouncing: %s, for the testnet: %s', (text, isBounceable, isTestnet) => {
  expect([Address.isBounceable(text), Address.isTestnet(text)]).toEqual([isBounceable, isTestnet]);
});

test('what is no address is refused', () => {
  // One changed letter in the hash no longer fits the checksum.
  const typo = bounceable.replace('j', 'k');
  expect([Address.isValid(typo), Address.isValid(bounceable)]).toEqual([false, true]);
  expect(() => Address.parse(typo)).toThrow();
  expect(() => Address.isBounceable(typo)).toThrow();
});

// A text shorter than both ends together is repeated, not cut: "ab" gives "ab...ab".
test.each([
  [undefined, '...'],
  ['ab', 'ab...ab'],
  ['abcdefgh', 'abcd...efgh'],
])('%s is shortened to %s', (text, short) => {
  expect(Address.toShort(text)).toBe(short);
});

describe('the wallets of a key', () => {
  const publicKey = Buffer.alloc(32, 1);
  const pubkey = publicKey.toString('hex');

  test('have the addresses of the contracts on the chain', async () => {
    const lockup = { configPubKey: publicKey.toString('base64') };
    const addresses = await Address.fromPubkey(pubkey, false, lockup);
    // Comparing whole objects also catches a version that one side lacks.
    const expected = Object.entries(walletVersions).map(([version, create]) => {
      const { address } = create(publicKey);
      return [version, new Address(address, { bounceable: false }).toAll()];
    });
    expect(addresses).toEqual(Object.fromEntries(expected));
  });

  // The v5 contracts have the network in their initial data, which determines the address. For
  // v4R2 just the flag in the friendly form changes, so the raw address stays.
  test('are six without a lockup; only v5 ones differ between the networks', async () => {
    const mainnet = await Address.fromPubkey(pubkey, false);
    const testnetWallets = await Address.fromPubkey(pubkey, true);
    expect(Object.keys(mainnet)).toHaveLength(6);
    expect(testnetWallets.v4R2.raw).toBe(mainnet.v4R2.raw);
    expect(testnetWallets.v4R2.friendly).toMatch(/^0Q/);
    expect(testnetWallets.v5Beta.raw).not.toBe(mainnet.v5Beta.raw);
    expect(testnetWallets.v5R1.raw).not.toBe(mainnet.v5R1.raw);
  });

  test('a lockup stands on its own workchain, the others on 0', async () => {
    const lockup = { configPubKey: publicKey.toString('base64'), workchain: -1 };
    const addresses = await Address.fromPubkey(pubkey, false, lockup);
    expect(addresses['lockup-0.1']?.raw).toMatch(/^-1:/);
    expect(addresses.v4R2.raw).toMatch(/^0:/);
  });

  // Decoding hex doesn't fail on a short key: 62 digits quietly become 31 bytes, and an empty text
  // none. Without a refusal, each would still lead to an address that nobody can open.
  test.each([
    ['a key that is cut short', pubkey.slice(2), undefined],
    ['no key', '', undefined],
    ['a lockup whose other key is missing', pubkey, {}],
  ])('%s gets no address, where money would be lost', async (_, key, lockup) => {
    await expect(Address.fromPubkey(key, false, lockup)).rejects.toThrow();
  });
});
