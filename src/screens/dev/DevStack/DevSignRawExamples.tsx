/*
 * Opens the signing modal with ready-made messages: a sale of an item, two transfers, one with a
 * payload, and one of a huge amount. Each tap builds its messages afresh and passes them to ask,
 * which adds the sender and the expiry.
 */
import { beginCell } from '@ton/core';
import { Button } from '@/legacy-uikit/Button';
import { openSignRawModal } from '@/shared/signing/openSignRawModal';
import { asNanoAmount } from '@/utils/amounts/amount';
import { createNftTransferBody } from '@/wallet/contracts/bodies';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';
import { ButtonPage } from './ButtonPage';
import {
  getExpiresSec,
  getOwnAddress,
  makeTransferWithComment,
  makeTwoTransfers,
  sampleAddresses,
} from './samples';

/**
 * One expiry is computed and used twice, so that the request and its options lapse together. With
 * broadcast false the options ask that the signed result not be sent out.
 */
function ask(messages: SignRawMessage[]) {
  const expires_sec = getExpiresSec();
  void openSignRawModal(
    { source: getOwnAddress(), valid_until: expires_sec, messages },
    { expires_sec, response_options: { broadcast: false } },
  );
}

/** Orders a sale contract from the marketplace, and hands the item over to it. */
function makeSale(): SignRawMessage[] {
  // Amounts are in nanotons: 1,000,000,000 is 1 TON and 50,000,000 is 0.05 TON. They sit in a cell
  // of their own, which the order refers to.
  const price = beginCell().storeCoins(1_000_000_000n).storeCoins(50_000_000n).endCell();
  const order = beginCell().storeUint(1, 32).storeUint(0, 64).storeRef(price).endCell();
  const transfer = createNftTransferBody({
    newOwnerAddress: sampleAddresses.sale,
    excessesAddress: getOwnAddress(),
    forwardAmount: 10_000_000n,
  });
  // Both messages go into one request. The second carries 0.04 TON to the item, enough to cover
  // the 0.01 TON that its body tells the item to forward to the new owner.
  return [
    {
      address: sampleAddresses.marketplace,
      amount: asNanoAmount('20000000'),
      payload: order.toBoc().toString('base64'),
    },
    {
      address: sampleAddresses.item,
      amount: asNanoAmount('40000000'),
      payload: transfer.toBoc().toString('base64'),
    },
  ];
}

export const DevSignRawExamples = () => (
  <ButtonPage title="Sign Raw Examples">
    <Button onPress={() => ask(makeSale())}>Sale place GetGems NFT</Button>
    <Button onPress={() => ask(makeTwoTransfers())}>Two transfers</Button>
    <Button onPress={() => ask([makeTransferWithComment()])}>One transfer with payload</Button>
    <Button onPress={() => ask([{ address: getOwnAddress(), amount: asNanoAmount('100000000000000') }])}>
      Transfer with huge amount
    </Button>
  </ButtonPage>
);
