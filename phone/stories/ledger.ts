import { Address, toNano } from '@ton/core';
import { TonTransport } from '@ton-community/ton-ledger';
import {
  PlayedLedgerTransport,
  willingLedger,
} from '../../src/platform/system/bluetooth/PlayedLedgerTransport';
import { createListeners } from '../../src/platform/system/listeners';
import type { Story } from '../Story';
import { checkOneMessage, prepareTransfer } from '../wallet';

/** A wallet whose key stays on a Ledger is added over Bluetooth, and sends TON. */
export const story: Story = async ({ phone, localnet }) => {
  const ledger = new PlayedLedgerTransport(willingLedger, createListeners(), () => true);
  const { address } = await new TonTransport(ledger).getAddress([44, 607, 0, 0, 0, 0]);
  await localnet.chains.mainnet.fund(Address.parse(address), toNano(5));
  let isAsked = false;

  phone.launch();
  phone.native.bluetooth.bringLedger((request) => {
    isAsked = true;
    return ledger.exchange(Buffer.from(request));
  });
  await phone.tap('Import Existing Wallet');
  await phone.tap(/^Pair with Ledger/);
  // Before the app knows that the TON app is open, the button does nothing.
  await phone.until('a request to the Ledger', () => isAsked);
  await phone.tap('Continue');
  await phone.tap(/^5 TON/);
  await phone.tap('Continue');
  await phone.see('Toncoin');

  await prepareTransfer(phone, 'alice.ton', '1');
  await phone.tap('Confirm and send');
  await phone.see('Confirm Action');
  await phone.see(/^−\s1\sTON$/);
  await checkOneMessage(localnet);
};
