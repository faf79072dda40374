/*
 * Prepares messages that move compressed jettons, by matching each message's address to one of the
 * wallet's jetton balances and fetching the transfer payload for that jetton. Messages are handled
 * in parallel and come back in their given order. A single failed request rejects the whole batch.
 */
import { Address } from '@/wallet/address/Address';
import { cellFromHex } from '@/wallet/contracts/cellFromBase64';
import { rebuildJettonTransferWithCustomPayload } from '@/wallet/transactions/rebuild-body';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';
import type { Wallet } from '@/wallet/Wallet';

/** The jetton whose transfers this wallet orders at that address. */
export const findJettonByWallet = (wallet: Wallet, jettonWallet: string) =>
  wallet.jettons.state.data.jettonBalances.find(({ walletAddress }) =>
    Address.compare(walletAddress, jettonWallet),
  );

async function rebuildMessage(message: SignRawMessage, wallet: Wallet): Promise<SignRawMessage> {
  const jetton = findJettonByWallet(wallet, message.address);
  // An address that is in no loaded balance, such as a plain TON recipient, ends here too, without
  // a request.
  if (!jetton?.isCompressed) return message;

  const { custom_payload, state_init } = await wallet.skyvane.jettons.getJettonTransferPayload(
    wallet.address.ton.raw,
    jetton.jettonAddress,
  );
  // The message's own `stateInit` wins over the fetched one, which arrives as hex and is stored as
  // base64: `b5ee` becomes `te4=`.
  return {
    ...message,
    payload: custom_payload
      ? rebuildJettonTransferWithCustomPayload(message.payload, cellFromHex(custom_payload))
      : message.payload,
    stateInit: message.stateInit || (state_init && Buffer.from(state_init, 'hex').toString('base64')),
  };
}

/** Adds what a compressed jetton needs before it moves. Recipients, amounts and comments stay as they are. */
export const rebuildMessagesWithCustomPayload = (messages: readonly SignRawMessage[], wallet: Wallet) =>
  Promise.all(messages.map((message) => rebuildMessage(message, wallet)));
