/*
 * Checks which transactions count as an order that a wallet has run, by contract version and by
 * the way the message came in. Each case signs an order, builds by hand the transaction that would
 * carry its body, and expects readExecutedOrder to give either the hash of that body or nothing.
 */
import { Cell, internal, loadMessage } from '@ton/core';
import type { AuthType } from '../../contracts/transfer';
import { WalletContractVersion } from '../../model/contract-version';
import { buildSignerBoc } from '../build-boc';
import { readExecutedOrder } from '../order-outcome';
import { newAddress, setUpTransfers } from './setUpTransfers';

const net = setUpTransfers();
const { v5R1, v5Beta, v4R2, v3R2 } = WalletContractVersion;

test.each<[string, WalletContractVersion, AuthType, { isRelayed?: boolean; isForged?: boolean }, boolean]>([
  ['an order from outside', v3R2, 'external', {}, true],
  ['an order from outside', v5Beta, 'external', {}, true],
  ['a relayed order', v5R1, 'internal', { isRelayed: true }, true],
  ['a relayed order', v5Beta, 'internal', { isRelayed: true }, true],
  ['a forged relayed order', v5R1, 'internal', { isRelayed: true, isForged: true }, false],
  ['a forged relayed order', v5Beta, 'internal', { isRelayed: true, isForged: true }, false],
  ['a payment that copies an order', v4R2, 'external', { isRelayed: true }, false],
  ['a payment that copies an order', v5R1, 'external', { isRelayed: true }, false],
])('whether %s counts among the transactions of a %s wallet', async (_, version, authType, how, isFound) => {
  const wallet = await net.addWallet(version, '0');
  const messages = [internal({ to: newAddress(), value: 1n, bounce: false })];
  // The forged rows differ from the genuine relayed ones in isEstimate alone.
  const boc = await buildSignerBoc(wallet, { seqno: 7, messages, isEstimate: how.isForged }, authType);
  const { body } = loadMessage(Cell.fromBase64(boc).beginParse());
  // A source marks a message that another contract sent, and undefined one from outside. The last
  // two rows sign for 'external' but arrive with a source, so the body by itself must not be
  // enough.
  const in_msg = { raw_body: body.toBoc().toString('hex'), source: how.isRelayed ? {} : undefined };
  const transaction = { in_msg, out_msgs: [{}], action_phase: { skipped_actions: 0 } };

  const order = readExecutedOrder({ ...transaction, success: true }, wallet);
  expect(order?.hash).toBe(isFound ? body.hash().toString('hex') : undefined);
  // The wallet may still run another order with the seqno.
  expect(readExecutedOrder({ ...transaction, success: false }, wallet)).toBeNull();
});
