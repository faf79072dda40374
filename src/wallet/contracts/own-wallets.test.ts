/*
 * Runs both wallets built on `OwnWalletContract` through the same tests: the hash of their code,
 * transfers on a sandbox chain, the expiry of a first transfer and the limit on messages. The
 * table holds functions, so each test creates its own wallet. Two tests at the end cover the
 * lockup's list of destinations and the wallet id.
 */
import { Address, beginCell, internal, toNano } from '@ton/core';
import { keyPairFromSeed } from '@ton/crypto';
import { Blockchain } from '@ton/sandbox';
import { LockupContractV1 } from './LockupContractV1';
import { WalletContractV4R1 } from './WalletContractV4R1';

const { publicKey, secretKey } = keyPairFromSeed(Buffer.alloc(32, 1));
const recipient = new Address(0, Buffer.alloc(32, 3));
const lockupPubKey = Buffer.alloc(32, 2).toString('base64');
/**
 * The shared tests call this without an argument and get a lockup that has no list.
 */
const createLockup = (allowedDestinations?: string) =>
  LockupContractV1.create({
    workchain: 0,
    publicKey,
    additionalParams: { lockupPubKey, allowedDestinations },
  });

describe.each([
  [
    'v4R1',
    () => WalletContractV4R1.create({ workchain: 0, publicKey }),
    '64dd54805522c5be8a9db59cea0105ccf0d08786ca79beb8cb79e880a8d7322d',
  ],
  ['lockup', createLockup, '88fbf818e47d5f328f7dc34bad4323bb28a12ec6c75ce9ec25d77746c56e1ded'],
])('a %s wallet', (_, create, codeHash) => {
  test('has the published code, to which the money of its users is bound', () => {
    expect(create().init.code.hash().toString('hex')).toBe(codeHash);
  });

  test('sends, and counts what it has sent', async () => {
    const blockchain = await Blockchain.create();
    // Accounts pay for each second that they exist, which would show in the balances.
    blockchain.now = Math.floor(Date.now() / 1000);
    const wallet = create();
    // Given `init`, the provider can deploy the wallet along with its first transfer.
    const provider = blockchain.provider(wallet.address, wallet.init);
    const treasury = await blockchain.treasury('treasury');
    // The wallet has no code yet, so a bounceable message would send the money back.
    await treasury.send({ to: wallet.address, value: toNano(5), bounce: false });
    expect([await wallet.getSeqno(provider), await wallet.getBalance(provider)]).toEqual([0, toNano(5)]);

    const sender = wallet.sender(provider, secretKey);
    // The first round deploys the wallet at seqno 0. The second works only if the contract has
    // counted, since `sender` asks it for the seqno again.
    for (const value of [toNano(1), toNano(2)]) {
      await sender.send({ to: recipient, value, bounce: false });
      // The sandbox handles a provider's message together with the next one.
      await treasury.send({ to: wallet.address, value: 1n });
    }
    expect(await wallet.getSeqno(provider)).toBe(2);
    // Exactly 1 + 2 TON: the default send mode charges the fees to the wallet and not to the value
    // sent.
    expect((await blockchain.getContract(recipient)).balance).toBe(toNano(3));
  });

  test.each([
    [false, 0xffffffff],
    [true, 1_800_000_000],
  ])('its first transfer, with mustExpire %s, is valid until %i', async (mustExpire, validUntil) => {
    // Both rows pass the same `timeout`, so `mustExpire` alone decides whether seqno 0 overrides
    // it.
    const order = await create().createTransfer({
      seqno: 0,
      secretKey,
      messages: [],
      timeout: 1_800_000_000,
      mustExpire,
    });
    // The signature takes 512 bits and the wallet id 32; the expiry is the next field.
    expect(
      order
        .beginParse()
        .skip(512 + 32)
        .loadUint(32),
    ).toBe(validUntil);
  });

  test('takes four messages at most', () => {
    const messages = Array(5).fill(internal({ to: recipient, value: 1n }));
    // The messages are counted before anything asynchronous begins, so the call throws by itself
    // and no `rejects` is needed.
    expect(() => create().createTransfer({ seqno: 1, secretKey, messages })).toThrow(
      'Maximum number of messages in a single transfer is 4',
    );
  });
});

test('a lockup wallet holds the list of where its money may go', () => {
  const destinations = beginCell().storeUint(5, 8).endCell();
  const { data } = createLockup(destinations.toBoc().toString('base64')).init;
  // The list is the data's only reference, as everything else is stored in bits. Without a list, a
  // 0 bit takes its place.
  expect(data.refs.map((cell) => cell.hash())).toEqual([destinations.hash()]);
  expect(createLockup().init.data.refs).toEqual([]);
});

test('the identifier of a wallet tells its workchain, unless it is given', () => {
  // 698983191 - 1 = 698983190. A given id, such as 7, is used as it is, without adding the
  // workchain.
  expect(new WalletContractV4R1(-1, publicKey).walletId).toBe(698983190);
  expect(new WalletContractV4R1(-1, publicKey, 7).walletId).toBe(7);
});
