/*
 * Checks how message bodies are rebuilt and how raw messages are read. Expected bodies come from
 * the same ContractService builders as the inputs, with only the address or payload in question
 * changed, so any other difference fails the test. Comparing cells and addresses with toEqual
 * depends on the imported equality testers.
 */
import {
  Address,
  beginCell,
  Cell,
  comment,
  contractAddress,
  convertToMerkleProof,
  storeStateInit,
} from '@ton/core';
import { parseMessage } from '@ton-community/ton-ledger';
import { asNanoAmount } from '@/utils/amounts/amount';
import { ContractService } from '../contracts/ContractService';
import { OpCodes } from '../contracts/OpCodes';
import '../testing/ton-equality';
import { rebuildBodyWithCustomExcessesAccount, rebuildJettonTransferWithCustomPayload } from './rebuild-body';
import { parseSignRawMessages } from './sign-raw';

/**
 * Fills the hash with one repeated byte, so equal ids give equal addresses.
 */
const account = (id: number) => new Address(0, Buffer.alloc(32, id));
const receiver = account(1);
const wallet = account(2);
const battery = account(3);
const amount = asNanoAmount('1500000000');
const toBase64 = (cell: Cell) => cell.toBoc().toString('base64');

const swap = (referral: Address) =>
  ContractService.createStonfiSwapBody({
    assetToSwap: receiver,
    minAskAmount: 5n,
    userWalletAddress: wallet,
    referralAddress: referral,
  });
const jettonTransfer = (excesses: Address, options: { customPayload?: Cell; forwardBody?: Cell } = {}) =>
  ContractService.createJettonTransferBody({
    queryId: 7n,
    jettonAmount: 9n,
    receiverAddress: receiver,
    excessesAddress: excesses,
    ...options,
  });
const nftTransfer = (excesses: Address, forwardBody?: Cell) =>
  ContractService.createNftTransferBody({
    queryId: 7n,
    newOwnerAddress: receiver,
    excessesAddress: excesses,
    forwardBody,
  });
const note = comment('for you');
/**
 * Eight bits are fewer than the 32 of an op code, so the code under test must not try to read one.
 */
const short = beginCell().storeUint(1, 8).endCell();
/**
 * A Merkle proof is an exotic cell, which beginParse refuses by default. Rebuilding a token
 * transfer visits each of its references, this one included, so it has to be recognised before it
 * is parsed.
 */
const proof = convertToMerkleProof(note);

describe('the excess of a message for which the battery paid goes back to it', () => {
  // Each row holds a name, the body and the expected result. References are rebuilt only inside
  // token transfers: the swap in one gets the battery's address, while the swap in an NFT transfer
  // keeps the wallet's.
  test.each([
    ['a token transfer', jettonTransfer(wallet), jettonTransfer(battery)],
    [
      'a swap in a token transfer',
      jettonTransfer(wallet, { forwardBody: swap(wallet) }),
      jettonTransfer(battery, { forwardBody: swap(battery) }),
    ],
    [
      'a token transfer with a proof and a comment',
      jettonTransfer(wallet, { customPayload: proof, forwardBody: note }),
      jettonTransfer(battery, { customPayload: proof, forwardBody: note }),
    ],
    ['an NFT transfer', nftTransfer(wallet, swap(wallet)), nftTransfer(battery, swap(wallet))],
    ['a comment', note, note],
    ['a body without an operation', short, short],
  ])('%s', (_, body, rebuilt) => {
    expect(rebuildBodyWithCustomExcessesAccount(body, battery.toString())).toEqual(rebuilt);
  });

  // The bit after the wallet's address says whether a referral follows. Here it is 0, and the
  // rebuilt body must have 1 and the battery's address. The 5 coins match the minAskAmount of the
  // swap helper.
  test('a swap that names no referral', () => {
    const withoutReferral = beginCell()
      .storeUint(OpCodes.STONFI_SWAP, 32)
      .storeAddress(receiver)
      .storeCoins(5)
      .storeAddress(wallet)
      .storeBit(false)
      .endCell();
    expect(rebuildBodyWithCustomExcessesAccount(withoutReferral, battery)).toEqual(swap(battery));
  });
});

test.each([
  ['gets what it lacks', jettonTransfer(wallet, { forwardBody: note }), short],
  ['keeps what it has', jettonTransfer(wallet, { customPayload: note }), note],
])('a token transfer %s', (_, body, customPayload) => {
  const rebuilt = rebuildJettonTransferWithCustomPayload(toBase64(body), short) ?? '';
  // Both bodies are compared as parsed fields. Spreading the old ones and replacing customPayload
  // alone demands that the query id, amount, addresses and forward payload survive. In the second
  // row the offered cell loses to the one already there.
  expect(parseMessage(Cell.fromBase64(rebuilt))).toEqual({ ...parseMessage(body), customPayload });
});

test.each([undefined, toBase64(nftTransfer(wallet)), toBase64(short)])(
  'anything else needs no payload of its own: %s',
  (body) => {
    // The very string that came in must come back, not an equal cell encoded anew.
    expect(rebuildJettonTransferWithCustomPayload(body, note)).toBe(body);
  },
);

test.each([
  ['a raw address', receiver.toRawString(), true],
  ['a bounceable address', receiver.toString(), true],
  ['a non-bounceable address', receiver.toString({ bounceable: false }), false],
])('money to %s bounces: %s', (_, address, bounce) => {
  const [message] = parseSignRawMessages([{ address, amount }], battery.toString());
  // A raw address has no bounce flag, yet its row expects true. With no payload the body is an
  // empty cell, although an excesses account is given.
  expect(message).toMatchObject({
    info: { type: 'internal', dest: receiver, value: { coins: 1_500_000_000n }, bounce },
    body: new Cell(),
  });
});

test('a raw message brings its body, and a state that still gives its address', () => {
  // The address is the hash of the whole state, so losing splitDepth while parsing would change
  // it.
  const init = { code: short, data: note, splitDepth: 3 };
  const address = contractAddress(0, init);
  const [message] = parseSignRawMessages([
    {
      address: address.toString(),
      amount,
      payload: toBase64(jettonTransfer(wallet)),
      stateInit: toBase64(beginCell().store(storeStateInit(init)).endCell()),
    },
  ]);
  // No excesses account is passed here, so the wallet stays the one that gets the excess.
  expect(message.body).toEqual(jettonTransfer(wallet));
  expect(message.init && contractAddress(0, message.init)).toEqual(address);
});

test("messages that can't be read are refused", () => {
  const address = receiver.toString();
  // One character too many makes the address unreadable; the next two use a good address, so the
  // payload or the state must be what throws.
  expect(() => parseSignRawMessages([{ address: `${address}A`, amount }])).toThrow();
  expect(() => parseSignRawMessages([{ address, amount, payload: 'not a bag of cells' }])).toThrow();
  expect(() => parseSignRawMessages([{ address, amount, stateInit: 'not a bag of cells' }])).toThrow();
});
