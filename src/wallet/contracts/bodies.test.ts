/*
 * Checks message bodies by having other code read them back: the Ledger library's `parseMessage`
 * for token and NFT transfers, the local battery service's `readRechargeOrder` for payments. Both
 * kinds of transfer run through one table, since they share the fields for the new owner.
 * Addresses go in as objects and as strings, so their conversion is tested along the way.
 */
import { Address, beginCell, comment } from '@ton/core';
import { parseMessage } from '@ton-community/ton-ledger';
import { asNanoAmount } from '@/utils/amounts/amount';
import { readRechargeOrder } from '../../../localnet/services/battery/recharge-payload';
import '../testing/ton-equality';
import { ContractService } from './ContractService';

const receiver = new Address(0, Buffer.alloc(32, 1));
const wallet = new Address(0, Buffer.alloc(32, 2));
const payload = beginCell().storeUint(7, 8).endCell();

/**
 * The high 32 bits of a 64-bit identifier in hex: 0x546de4ef00000001 gives '546de4ef'. Null counts
 * as 0.
 */
const upperHalf = (queryId: bigint | null = 0n) => ((queryId ?? 0n) >> 32n).toString(16);

// An empty text must still arrive as a comment, and an amount of 0n must not turn into the default
// of 1n: both are falsy, yet neither means absent.
test.each([
  ['a text', { forwardBody: 'abc' }, { forwardPayload: comment('abc') }],
  ['an empty text', { forwardBody: '' }, { forwardPayload: comment('') }],
  ['a body', { forwardBody: payload }, { forwardPayload: payload }],
  ['no money for the notice', { forwardAmount: 0n }, { forwardAmount: 0n }],
  ['an identifier', { queryId: 5n }, { queryId: 5n }],
])('token and NFT transfers with %s', (_, options, expected) => {
  // `expected` comes last, so that a row replaces what holds otherwise: the identifier's row
  // narrows "any bigint" to 5n. The 1n is the amount that the bodies fall back to.
  const common = {
    responseDestination: wallet,
    customPayload: null,
    forwardAmount: 1n,
    forwardPayload: null,
    queryId: expect.any(BigInt),
    ...expected,
  };
  const jetton = ContractService.createJettonTransferBody({
    jettonAmount: asNanoAmount('15000000000000000000'),
    receiverAddress: receiver.toString(),
    excessesAddress: { address: wallet },
    ...options,
  });
  // A Ledger shows its owner what it reads here.
  expect(parseMessage(jetton, { disallowModification: true })).toEqual({
    type: 'jetton-transfer',
    amount: 15_000_000_000_000_000_000n,
    destination: receiver,
    knownJetton: null,
    ...common,
  });

  const nft = ContractService.createNftTransferBody({
    newOwnerAddress: receiver,
    excessesAddress: wallet.toRawString(),
    ...options,
  });
  expect(parseMessage(nft, { disallowModification: true })).toEqual({
    type: 'nft-transfer',
    newOwner: receiver,
    ...common,
  });
});

test('a token transfer carries what its token wants to see, and an identifier of its own', () => {
  // An identifier of 0n counts as none, because the body falls back with `||`; each call therefore
  // makes a new one.
  const create = () =>
    parseMessage(
      ContractService.createJettonTransferBody({
        queryId: 0n,
        jettonAmount: 1n,
        receiverAddress: receiver,
        excessesAddress: wallet,
        customPayload: payload,
      }),
    );
  const transfers = [create(), create()];
  expect(transfers).toEqual(Array(2).fill(expect.objectContaining({ customPayload: payload })));
  const ids = transfers.map((transfer) => (transfer && 'queryId' in transfer ? transfer.queryId : null));
  // The upper half is a fixed mark, so it is the lower half that tells two transfers apart.
  // Migrations have a mark of their own.
  expect(ids.map((id) => upperHalf(id))).toEqual(['546de4ef', '546de4ef']);
  expect(ids[0]).not.toBe(ids[1]);
  expect(upperHalf(ContractService.getMigrationQueryId())).toBe('93b5fcdf');
});

test.each([
  [wallet, undefined, { recipient: wallet, promo: undefined }],
  [null, 'SPRING', { recipient: undefined, promo: 'SPRING' }],
  [wallet.toString(), '', { recipient: wallet, promo: '' }],
])('the battery service reads whom a payment charges: %s, code %s', (recipient, code, order) => {
  const body = ContractService.createBatteryBody(recipient, code);
  // Each row names a recipient or a code, so there is a body; `body &&` satisfies the type, which
  // allows undefined.
  expect(body && readRechargeOrder(body.beginParse())).toEqual(order);
});

// An empty code alone counts as nothing to tell, while next to a recipient, as above, it is
// written and read back as an empty text.
test('a battery payment that says nothing has no body', () => {
  expect(ContractService.createBatteryBody(undefined, '')).toBeUndefined();
});
