/*
 * Stands in for the device in tests. It turns the description of a transfer into a message body,
 * wraps that in one internal message, and has the wallet contract sign the order with the secret
 * key. A payload type that it has no layout for throws, so a test can't go on with a wrong body.
 */
import { beginCell, type Cell, comment, internal } from '@ton/core';
import { sha256_sync } from '@ton/crypto';
import type { WalletContract } from '../contracts/wallet-contract';
import type { LedgerTransaction } from '../transactions/ledger-transaction';

function toBody(payload: NonNullable<LedgerTransaction['payload']>): Cell {
  if (payload.type === 'comment') {
    if (payload.text.length > 120) throw new Error('The device refuses to display so much');
    return comment(payload.text);
  }
  // This payload is a finished cell and becomes the body as it is.
  if (payload.type === 'unsafe') return payload.message;
  if (payload.type === 'nft-transfer') {
    return beginCell()
      .storeUint(0x5fcc3d14, 32)
      .storeUint(payload.queryId ?? 0n, 64)
      .storeAddress(payload.newOwner)
      .storeAddress(payload.responseDestination)
      .storeMaybeRef(payload.customPayload)
      .storeCoins(payload.forwardAmount)
      .storeMaybeRef(payload.forwardPayload)
      .endCell();
  }
  if (payload.type === 'change-dns-record' && payload.record.type === 'wallet') {
    const { value } = payload.record;
    const body = beginCell().storeUint(0x4eb1f0f9, 32).storeUint(0, 64).storeBuffer(sha256_sync('wallet'));
    // Without a value the record stays falsy, and the body ends after the hash of the key, with no
    // reference.
    const record = value && beginCell().storeUint(0x9fd3, 16).storeAddress(value.address).storeUint(0, 8);
    return (record ? body.storeRef(record) : body).endCell();
  }
  // DNS records of other types than "wallet" end here too. Past this line the payload can only be
  // a jetton transfer.
  if (payload.type !== 'jetton-transfer') throw new Error(`The stand-in doesn't know ${payload.type}`);
  return beginCell()
    .storeUint(0x0f8a7ea5, 32)
    .storeUint(payload.queryId ?? 0n, 64)
    .storeCoins(payload.amount)
    .storeAddress(payload.destination)
    .storeAddress(payload.responseDestination)
    .storeMaybeRef(payload.customPayload)
    .storeCoins(payload.forwardAmount)
    .storeMaybeRef(payload.forwardPayload)
    .endCell();
}

/** Does what a Ledger does: builds the order from the description alone, and signs it. */
export async function signAsLedger(
  contract: WalletContract,
  secretKey: Buffer,
  transaction: LedgerTransaction,
) {
  const { to, amount: value, bounce, stateInit: init, payload, seqno, timeout, sendMode } = transaction;
  // Without a payload the body is undefined, and the message gets an empty one.
  const message = internal({ to, value, bounce, init, body: payload && toBody(payload) });
  return contract.createTransfer({ secretKey, seqno, timeout, sendMode, messages: [message] });
}
