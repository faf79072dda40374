/*
 * Runs signed transfers against a sandbox chain and judges them by what the recipient's balance
 * becomes. Each test derives a wallet from one fixed key, funds it, and sends through
 * TransactionService. The chain is new for each test, so every wallet starts undeployed at seqno
 * 0.
 */
import { Address, beginCell, Cell, internal, loadMessage, toNano } from '@ton/core';
import { keyPairFromSeed, sign } from '@ton/crypto';
import { createChain, type SandboxChain } from '../../../localnet/chain';
import type { Transfer } from '../contracts/transfer';
import { WalletVersion } from '../contracts/versions';
import { getWalletContract, type WalletContract } from '../contracts/wallet-contract';
import { WalletNetwork } from '../model/WalletNetwork';
import { TransactionService } from './TransactionService';

const { publicKey, secretKey } = keyPairFromSeed(Buffer.alloc(32, 1));
const recipient = new Address(0, Buffer.alloc(32, 3));
const signer = async (order: Cell) => sign(order.hash(), secretKey);
/**
 * The recipient has no contract, so a bouncing message would return the money.
 */
const messages = [internal({ to: recipient, value: toNano(1), bounce: false })];

let chain: SandboxChain;
const received = async () => (await chain.account(recipient)).balance;

const walletOf = (version: WalletVersion) =>
  getWalletContract(version, publicKey, 0, WalletNetwork.mainnet, {
    lockupPubKey: publicKey.toString('base64'),
  });

/**
 * Resolves or rejects with the chain's verdict. A timeout left out is filled in by createTransfer.
 */
const send = async (wallet: WalletContract, transfer: Omit<Transfer, 'messages'>) =>
  chain.send(
    Cell.fromBase64(await TransactionService.createTransfer(wallet, signer, { messages, ...transfer })),
  );

beforeEach(async () => {
  // Accounts pay for each second that they exist, which would show in the balances.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  // Created after the clock is frozen, so that it never sees the moving one.
  chain = await createChain('mainnet');
});

afterEach(() => jest.restoreAllMocks());

test.each([
  ['v3R1', WalletVersion.v3R1],
  ['v3R2', WalletVersion.v3R2],
  ['v4R1', WalletVersion.v4R1],
  ['v4R2', WalletVersion.v4R2],
  ['lockup', WalletVersion.LockupV1],
  ['v5Beta', WalletVersion.v5Beta],
  ['v5R1', WalletVersion.v5R1],
])(
  'the chain takes the transfers of a %s wallet for five minutes, the first one included',
  async (_, version) => {
    const wallet = walletOf(version);
    await chain.fund(wallet.address, toNano(5));
    await send(wallet, { seqno: 0 });
    await send(wallet, { seqno: 1 });
    expect(await received()).toBe(toNano(2));

    // Only the chain's clock moves. The default timeout still counts from the phone's frozen one,
    // so it is already over when the next transfer arrives.
    await chain.advance(TransactionService.TTL);
    await expect(send(wallet, { seqno: 2 })).rejects.toThrow();
    // The refused transfer used up no seqno, so 2 is still the next one.
    await send(wallet, { seqno: 2, timeout: chain.now() + 1 });
  },
);

test.each([
  ['v4R1', WalletVersion.v4R1],
  ['lockup', WalletVersion.LockupV1],
])('the first transfer of a %s wallet never expires', async (_, version) => {
  const wallet = walletOf(version);
  await chain.fund(wallet.address, toNano(5));
  // A timeout of 1 is one second into 1970, long past. It passes with seqno 0 and fails with seqno
  // 1, so the seqno makes the difference.
  await send(wallet, { seqno: 0, timeout: 1 });
  await expect(send(wallet, { seqno: 1, timeout: 1 })).rejects.toThrow();
});

test('a relay can bring a transfer that was signed for it', async () => {
  const wallet = walletOf(WalletVersion.v5R1);
  const relay = async (authType: 'internal' | 'external') => {
    // createTransfer always wraps the order in an external message. The relay takes body and init
    // out again and puts them into an internal message of its own, with 0.1 TON for gas.
    const boc = await TransactionService.createTransfer(wallet, signer, { seqno: 0, messages }, authType);
    const { body, init } = loadMessage(Cell.fromBase64(boc).beginParse());
    await chain.pay([internal({ to: wallet.address, value: toNano('0.1'), bounce: false, init, body })]);
  };
  await chain.fund(wallet.address, toNano(5));
  await relay('external');
  expect(await received()).toBe(0n);
  // Seqno 0 again: the order signed as external moved nothing and didn't use it up.
  await relay('internal');
  expect(await received()).toBe(toNano(1));
});

test.each([
  [0, true],
  [1, false],
  [undefined, false],
])('a message with seqno %s deploys the wallet: %s', (seqno, setsUp) => {
  const message = TransactionService.externalMessage(
    walletOf(WalletVersion.v4R2),
    seqno,
    beginCell().endCell(),
  );
  expect(Boolean(loadMessage(message.beginParse()).init)).toBe(setsUp);
});

test('a wallet sends all that it can pay, and fees on top', async () => {
  const wallet = walletOf(WalletVersion.v4R2);
  await chain.fund(wallet.address, toNano(2));
  const tooMuch = internal({ to: recipient, value: toNano(9), bounce: false });
  // No sendMode is given, so the default applies. Its IGNORE_ERRORS skips the 9 TON that a balance
  // of 2 can't cover, and PAY_GAS_SEPARATELY takes the fees from the wallet, so the other message
  // arrives as a full 1 TON.
  const boc = await TransactionService.createTransfer(wallet, signer, {
    seqno: 0,
    messages: [tooMuch, ...messages],
  });
  await chain.send(Cell.fromBase64(boc));
  expect(await received()).toBe(toNano(1));
});
