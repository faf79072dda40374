/*
 * Turns a wallet and a reply builder into the items that answer a connect request, by where the
 * key is. With a key pair at hand the builder signs at once. For a Keystone it returns unsigned
 * proofs, which are signed here one by one, and for a Ledger it gets the wallet itself and does
 * the rest.
 */
import type { KeyPair } from '@ton/crypto';
import {
  type ConnectReplyBuilder,
  isUnsignedTonProofItem,
  toSignedTonProofItem,
} from '@/tonconnect/ConnectReplyBuilder';
import type { ReplyItem } from '@/tonconnect/protocol';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { getStateInit } from '@/wallet/contracts/wallet-contract';
import type { Wallet } from '@/wallet/Wallet';

const getAccount = (wallet: Wallet) => ({
  address: wallet.address.ton.friendly,
  publicKey: Buffer.from(wallet.pubkey, 'hex'),
  stateInit: getStateInit(wallet.contract),
});

/** One proof after the other: the device shows one at a time. */
async function createKeystoneItems(wallet: Wallet, builder: ConnectReplyBuilder, signal?: AbortSignal) {
  const { address, publicKey, stateInit } = getAccount(wallet);
  const items: ReplyItem[] = [];
  for (const item of await builder.createReplyItemsWithHardware(
    address,
    publicKey,
    stateInit,
    wallet.isTestnet,
  )) {
    if (isUnsignedTonProofItem(item)) {
      // Checked before each proof, not once at the start, since the signal may abort while the
      // device is busy with an earlier one.
      if (signal?.aborted) throw new CanceledActionError();
      const signature = await wallet.signer.signBufferWithKeystone(item.messageBuffer, 'ton-proof');
      // The signed item takes the place of the unsigned one, so the order of the reply stays.
      items.push(toSignedTonProofItem(item, signature.toString('base64')));
    } else {
      items.push(item);
    }
  }
  return items;
}

/**
 * Has the device sign a proof, which the user may refuse. Not once `signal` has aborted: they may have a payment signed by
 * then.
 */
export const createHardwareItems = (
  wallet: Wallet,
  builder: ConnectReplyBuilder,
  signal?: AbortSignal,
): Promise<ReplyItem[]> => {
  const { address, publicKey } = getAccount(wallet);
  return wallet.isKeystone
    ? createKeystoneItems(wallet, builder, signal)
    : builder.createLedgerReplyItems(address, publicKey, wallet, signal);
};

/**
 * Takes no signal: the key is already unlocked, and no device has to ask the user.
 */
export function createVaultItems(wallet: Wallet, builder: ConnectReplyBuilder, { secretKey }: KeyPair) {
  const { address, publicKey, stateInit } = getAccount(wallet);
  return builder.createReplyItems(address, secretKey, publicKey, stateInit, wallet.isTestnet);
}
