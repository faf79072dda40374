/*
 * Tests the sandbox chain from outside: wallets sign transfers, the chain runs, refuses, delays or
 * emulates them, and balances, get-methods and reported traces show what happened. Each test gets
 * a new chain on a frozen clock, so time passes only where a test moves it. The transfer helper
 * builds a valid message of 1 TON, and a test changes just the part that it is about. Seqnos must
 * be used in order from 0, and the first transfer also brings the wallet's contract onto the
 * chain.
 */
import { Address, Builder, beginCell, Cell, internal, toNano } from '@ton/core';
import { keyPairFromSeed } from '@ton/crypto';
import { createChain, type SandboxChain } from './index';
import { type SigningWallet, signTransfer } from './sign-transfer';
import type { Trace } from './types';
import { walletVersions } from './wallet-versions';

/**
 * Fixed seeds give the same keys and addresses in every run.
 */
const keys = keyPairFromSeed(Buffer.alloc(32, 1));
const stranger = keyPairFromSeed(Buffer.alloc(32, 2));
const recipient = new Address(0, Buffer.alloc(32, 3));
const wallet = walletVersions.v4R2(keys.publicKey);

let chain: SandboxChain;

beforeEach(async () => {
  // Accounts pay for each second that they exist, which would show in the balances.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  chain = await createChain('testnet');
});

afterEach(() => jest.restoreAllMocks());

/**
 * What a test may change about an otherwise valid transfer.
 */
interface Change {
  secretKey?: Buffer;
  timeout?: number;
  to?: Address;
  body?: Cell;
}

function transfer(
  from: SigningWallet,
  seqno: number,
  { to = recipient, body, ...change }: Change = {},
): Cell {
  // The recipient has no contract, so a message that may bounce would bring the money back.
  const messages = [internal({ to, value: toNano(1), bounce: false, body })];
  // The change is spread last, so that its key or timeout replaces the default. The recipient and
  // body were taken out before, as they belong to the inner message.
  return signTransfer(from, {
    seqno,
    secretKey: keys.secretKey,
    timeout: chain.now() + 60,
    messages,
    ...change,
  });
}

async function balanceOf(address: Address): Promise<bigint> {
  return (await chain.account(address)).balance;
}

test.each(Object.keys(walletVersions))(
  'a %s wallet sends money with its own signature only',
  async (version) => {
    const sender = walletVersions[version](keys.publicKey);
    await chain.fund(sender.address, toNano(5));
    await expect(chain.send(transfer(sender, 0, { secretKey: stranger.secretKey }))).rejects.toThrow(
      /signature/,
    );
    // The refused message has cost nothing and left no contract behind; the account only holds its
    // money.
    expect(await chain.account(sender.address)).toMatchObject({ status: 'uninit', balance: toNano(5) });

    await chain.send(transfer(sender, 0));
    await chain.send(transfer(sender, 1));

    expect(await balanceOf(recipient)).toBe(toNano(2));
    expect((await chain.account(sender.address)).code?.equals(sender.init.code as Cell)).toBe(true);
    const { exitCode, stack } = await chain.runGetMethod(sender.address, 'seqno');
    expect([exitCode, stack]).toEqual([0, [{ type: 'int', value: 2n }]]);
  },
);

/**
 * A chain of nested cells that ends in the empty one. Each level stores its own depth, so no two
 * cells are alike: deepCell(2) holds 2, then 1, then nothing.
 */
function deepCell(depth: number): Cell {
  return depth === 0
    ? Cell.EMPTY
    : beginCell()
        .storeUint(depth, 1000)
        .storeRef(deepCell(depth - 1))
        .endCell();
}

// The messages are made by functions because the table is read before beforeEach has created a
// chain. The exit code is null where the refusal carries none from the wallet's contract.
test.each<[string, () => Cell, number | null]>([
  ['a replayed message', () => transfer(wallet, 0), 33],
  ['a wrong signature', () => transfer(wallet, 1, { secretKey: stranger.secretKey }), 35],
  ['an expired message', () => transfer(wallet, 1, { timeout: chain.now() - 1 }), 36],
  ['an account that does not exist', () => transfer(walletVersions.v3R2(keys.publicKey), 0), null],
  ['a message that is no external one', () => beginCell().endCell(), null],
  ['a message too deep for the machine', () => transfer(wallet, 1, { body: deepCell(400) }), null],
])('%s is refused', async (_, createMessage, exitCode) => {
  await chain.fund(wallet.address, toNano(5));
  // Uses up seqno 0, so the cases with 0 on this wallet are replays and those with 1 would be next
  // in line.
  await chain.send(transfer(wallet, 0));
  await expect(chain.send(createMessage())).rejects.toMatchObject({ name: 'MessageRefused', exitCode });
});

test('a submitted message runs in its block, where only the first of a seqno finds room', async () => {
  await chain.fund(wallet.address, toNano(5));
  // With an hour until the next block, the wallet's seqno stays 0: both messages with 0 are taken
  // in, and the one with 1 is refused.
  chain.setBlockDelay(3_600_000);
  await chain.submit(transfer(wallet, 0));
  await chain.submit(transfer(wallet, 0, { to: wallet.address }));
  await expect(chain.submit(transfer(wallet, 1))).rejects.toThrow('not accepted');
  expect(await balanceOf(recipient)).toBe(0n);

  chain.setBlockDelay(0);
  // Lets the waiting block run before the next message is submitted.
  await new Promise(setImmediate);
  await chain.submit(transfer(wallet, 1));
  // One TON comes from the first message and one from the last. The second, addressed to the
  // wallet itself, found its seqno used.
  expect(await balanceOf(recipient)).toBe(toNano(2));
});

test('a wallet without money for gas or without its contract is refused', async () => {
  // This is 0.001 TON, too little for the gas.
  await chain.fund(wallet.address, 1_000_000n);
  await expect(chain.send(transfer(wallet, 0))).rejects.toThrow('no money');
  await chain.fund(wallet.address, toNano(5));
  // No transfer with seqno 0 has gone before, so the account has money but no contract.
  await expect(chain.send(transfer(wallet, 1))).rejects.toThrow('not accepted');
});

test('a run that breaks the machine breaks nothing else', async () => {
  await chain.fund(wallet.address, toNano(5));
  await chain.send(transfer(wallet, 0));
  // The get-method needs no argument. The cell is there to burden the machine and may stay on the
  // stack, so the answer is looked for among the items.
  const ask = (cell: Cell) => chain.runGetMethod(wallet.address, 'seqno', [{ type: 'cell', cell }]);
  await expect(ask(deepCell(800))).rejects.toThrow();
  // The failed run made execute drop the shared machine, so this one gets a new one.
  expect((await ask(Cell.EMPTY)).stack).toContainEqual({ type: 'int', value: 1n });
  await chain.send(transfer(wallet, 1));
});

/** What the sender pays beside the money that it sends. */
function cost({ transactions: [{ transaction }] }: Trace): bigint {
  // The forwarding fee travels with the outgoing message and isn't part of the transaction's total
  // fees. Without an internal message it counts as 0.
  const message = transaction.outMessages.get(0)?.info;
  return transaction.totalFees.coins + (message?.type === 'internal' ? message.forwardFee : 0n);
}

test('an emulation costs what the real run costs and leaves no trace', async () => {
  const balances = new Map([[wallet.address.toRawString(), toNano(5)]]);
  // The balance is only assumed, as the account isn't on the chain yet, and the stranger's
  // signature shows that an emulation needs no valid one.
  const emulated = await chain.emulate(transfer(wallet, 0, { secretKey: stranger.secretKey }), { balances });
  expect(emulated.transactions.map(({ address }) => address.toString())).toEqual(
    [wallet.address, recipient].map(String),
  );
  expect((await chain.account(wallet.address)).status).toBe('nonexist');
  expect((await chain.account(recipient)).status).toBe('nonexist');

  await chain.fund(wallet.address, toNano(5));
  await chain.send(transfer(wallet, 0));
  // 5 TON less the 1 sent, less exactly the fees that the emulation foretold.
  expect(await balanceOf(wallet.address)).toBe(toNano(4) - cost(emulated));
});

test('a slow chain tells of each step, and traces overlap', async () => {
  const other = walletVersions.v5R1(keys.publicKey);
  await chain.fund(wallet.address, toNano(5));
  await chain.fund(other.address, toNano(5));
  const told: [string, number, boolean][] = [];
  chain.subscribe(({ id, transactions, finished }) => told.push([id, transactions.length, finished]));

  // An hour between steps: each send resolves after the wallet's own transaction, while the money
  // is still on its way.
  chain.setPace(3_600_000);
  const first = await chain.send(transfer(wallet, 0));
  const second = await chain.send(transfer(other, 0));
  expect(await balanceOf(recipient)).toBe(0n);
  expect(told).toEqual([
    [first, 1, false],
    [second, 1, false],
  ]);

  chain.setPace(0);
  // Waiting for another transfer gives the held-up steps time to run.
  await chain.fund(wallet.address, 1n);
  expect(await balanceOf(recipient)).toBe(toNano(2));
  // The slice drops the report checked above. The end is told separately, with the count still at
  // 2.
  expect(told.filter(([id]) => id === first).slice(1)).toEqual([
    [first, 2, false],
    [first, 2, true],
  ]);
});

test('money that the faucet cannot send is not reported as sent', async () => {
  // Far more than the faucet's 9 * 10^18; the small payment after it shows that the faucet still
  // works.
  await expect(chain.fund(wallet.address, 10n ** 30n)).rejects.toThrow('could not send');
  await chain.fund(wallet.address, 1n);
  expect(await balanceOf(wallet.address)).toBe(1n);
});

test('time moves on, and only forward', async () => {
  const before = chain.now();
  await chain.advance(86_400);
  expect(chain.now() - before).toBeGreaterThanOrEqual(86_400);
  await expect(chain.advance(-1)).rejects.toThrow(RangeError);
  await chain.fund(wallet.address, toNano(5));
  await chain.send(transfer(wallet, 0));
  // Transactions carry the moved time too, not only now().
  expect((await chain.account(wallet.address)).lastTransactionAt).toBeGreaterThanOrEqual(before + 86_400);
});

test('a message is as much work after a long history as after a short one', async () => {
  await chain.fund(wallet.address, toNano(1000));
  // The spy still calls the real method; the number of cells built serves as a measure of work
  // that doesn't depend on the computer's speed.
  const cellsBuilt = jest.spyOn(Builder.prototype, 'endCell');
  const work: number[] = [];
  for (let seqno = 0; seqno < 100; seqno += 1) {
    const message = transfer(wallet, seqno, { to: new Address(0, Buffer.alloc(32, `recipient ${seqno}`)) });
    // Cleared after signing, so that only the chain's own work is counted.
    cellsBuilt.mockClear();
    await chain.send(message);
    work.push(cellsBuilt.mock.calls.length);
  }
  // Compared with the 11th message and not the first, which also has to deploy the wallet.
  expect(work[99]).toBe(work[10]);
});
