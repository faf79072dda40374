/*
 * Gives a wallet contract its address and its signed transfers, from the code and starting data
 * that a subclass hands to the constructor. A transfer begins in `createOrder`, which packs wallet
 * id, expiry, seqno, the subclass's op and the messages. `createTransfer` then puts the signature
 * in front, and `send` passes the result to the provider. `sender` wraps that path and looks up
 * the seqno for each message.
 */
import {
  type Address,
  type Builder,
  beginCell,
  Cell,
  type Contract,
  type ContractProvider,
  contractAddress,
  internal,
  type Sender,
  SendMode,
  storeMessageRelaxed,
} from '@ton/core';
import { sign } from '@/platform/libraries/ton-crypto';
import { getTimeSec } from '@/utils/timing/getTimeSec';
import type { SignedBy, Transfer } from './transfer';

const DEFAULT_WALLET_ID = 698983191;
const NO_EXPIRY = 0xffffffff;

/** A wallet contract that the TON library has no class for. It offers what the library's own wallets offer. */
export abstract class OwnWalletContract implements Contract {
  readonly walletId: number;
  readonly init: { code: Cell; data: Cell };
  readonly address: Address;

  /** `state` is what the contract's data holds after the fields that all wallets begin with. */
  protected constructor(
    readonly workchain: number,
    readonly publicKey: Buffer,
    walletId: number | undefined,
    code: string,
    state: Builder,
  ) {
    // 698983191 on workchain 0 and 698983190 on workchain -1. The id goes into the data and so
    // into the address: another id means another wallet for the same key.
    this.walletId = walletId ?? DEFAULT_WALLET_ID + workchain;
    const data = beginCell()
      .storeUint(0, 32)
      .storeUint(this.walletId, 32)
      .storeBuffer(publicKey, 32)
      .storeBuilder(state);
    this.init = { code: Cell.fromBase64(code), data: data.endCell() };
    this.address = contractAddress(workchain, this.init);
  }

  createTransfer(transfer: Transfer & SignedBy): Cell | Promise<Cell> {
    const order = this.createOrder(transfer);
    // The signature covers the hash of the order alone, so the order's bits and references must
    // follow it unchanged.
    const attach = (signature: Buffer) =>
      beginCell().storeBuffer(signature, 64).storeSlice(order.beginParse()).endCell();

    // A signer makes this a promise, a secret key a plain cell. The order is built before either,
    // so too many messages throw at the call itself.
    return 'signer' in transfer
      ? transfer.signer(order).then(attach)
      : attach(sign(order.hash(), transfer.secretKey));
  }

  async getBalance(provider: ContractProvider) {
    return (await provider.getState()).balance;
  }

  async getSeqno(provider: ContractProvider) {
    const { state } = await provider.getState();
    // An account that is not active has no method to ask, and its first transfer carries seqno 0.
    return state.type === 'active' ? (await provider.get('seqno', [])).stack.readNumber() : 0;
  }

  async send(provider: ContractProvider, message: Cell) {
    await provider.external(message);
  }

  async sendTransfer(provider: ContractProvider, transfer: Transfer & SignedBy) {
    await this.send(provider, await this.createTransfer(transfer));
  }

  sender(provider: ContractProvider, secretKey: Buffer): Sender {
    return {
      send: async ({ sendMode, ...message }) => {
        const seqno = await this.getSeqno(provider);
        await this.sendTransfer(provider, { seqno, secretKey, sendMode, messages: [internal(message)] });
      },
    };
  }

  /** The op, between the seqno and the messages; nothing for a contract that only sends. */
  protected storeOperation(_order: Builder) {}

  private createOrder({ seqno, messages, timeout, mustExpire, sendMode }: Transfer) {
    // Each message takes a reference of the order's cell, and a cell has room for four.
    if (messages.length > 4) {
      throw new Error('Maximum number of messages in a single transfer is 4');
    }
    // At seqno 0 a `timeout` counts only together with `mustExpire`. It is a point in time in
    // seconds, not a duration; without one the order holds for 60 seconds.
    const validUntil = seqno === 0 && !mustExpire ? NO_EXPIRY : (timeout ?? getTimeSec() + 60);
    const order = beginCell().storeUint(this.walletId, 32).storeUint(validUntil, 32).storeUint(seqno, 32);
    this.storeOperation(order);
    for (const message of messages) {
      order
        .storeUint(sendMode ?? SendMode.PAY_GAS_SEPARATELY, 8)
        .storeRef(beginCell().store(storeMessageRelaxed(message)));
    }
    return order.endCell();
  }
}
