/*
 * Plays a wallet owner against a running localnet: derives keys and both wallet versions from a
 * small seed, calls the battery routes with a token, and signs transfers as a wallet would.
 * Everything happens on mainnet. Use `create` to get an owner, since it also mints the USDT;
 * messages from `transfer` are then passed to `sign`, whose result is the boc that the routes
 * expect.
 */
import {
  type Address,
  beginCell,
  type Cell,
  external,
  internal,
  type MessageRelaxed,
  SendMode,
  storeMessage,
  toNano,
} from '@ton/core';
import { keyPairFromSeed } from '@ton/crypto';
import { WalletContractV4, WalletContractV5R1 } from '@ton/ton';
import { mintJetton } from '../../chain';
import { jettonTransfer } from '../../chain/assets/transfers';
import { issue } from '../../http/tokens';
import type { Localnet } from '../../server';

/** Pay fees apart from the amount, and skip what can't be sent: the mode of the app's transfers. */
const sendMode = SendMode.PAY_GAS_SEPARATELY | SendMode.IGNORE_ERRORS;

export const ownerVersions = ['v4R2', 'v5R1'] as const;
type OwnerVersion = (typeof ownerVersions)[number];

/** Somebody with 100 USDT, no TON, and a token for the battery service. */
export class TestOwner {
  readonly address: Address;
  readonly token: string;

  private constructor(
    private readonly localnet: Localnet,
    private readonly seed: number,
    private readonly version: OwnerVersion,
  ) {
    // The `wallets` getter reads `seed`, which is already set because parameter properties are
    // assigned before the constructor's body runs.
    this.address = this.wallets[version].address;
    // The token names the v4R2 address even when the owner uses v5R1. Both wallets have the same
    // key, by which the battery finds the account.
    this.token = issue(this.wallets.v4R2.address, 'mainnet');
  }

  static async create(localnet: Localnet, seed: number, version: OwnerVersion): Promise<TestOwner> {
    const owner = new TestOwner(localnet, seed, version);
    const { chains, assets } = localnet;
    // USDT counts in millionths, so 100_000_000 units make 100 USDT.
    await mintJetton(chains.mainnet, assets.mainnet.jettons.usdt, owner.address, 100_000_000n);
    return owner;
  }

  async get(path: string) {
    const reply = await fetch(`${this.localnet.url}/battery/${path}`, { headers: this.headers });
    return reply.json();
  }

  /**
   * Returns the raw response, unlike `get`, so that a caller can look at the status and headers
   * too.
   */
  post(path: string, body: object): Promise<Response> {
    const { headers } = this;
    return fetch(`${this.localnet.url}/battery/${path}`, {
      method: 'POST',
      headers,
      body: JSON.stringify(body),
    });
  }

  async ton(): Promise<bigint> {
    return (await this.localnet.chains.mainnet.account(this.address)).balance;
  }

  /** A message in the form in which the relay takes it; the wallet's first one if no number is given. */
  sign(messages: MessageRelaxed[], { seed = this.seed, seqno = 0 } = {}): string {
    // The seed fills all 32 bytes. Passing another one signs with a foreign key while address and
    // init stay the owner's, which yields a wrong signature.
    const { secretKey } = keyPairFromSeed(Buffer.alloc(32, seed));
    const order = { seqno, secretKey, sendMode, messages };
    const { v4R2, v5R1 } = this.wallets;
    // For v5R1 the internal authentication marks a request that the relay can carry in its own
    // message; a v4R2 request must go in from outside.
    const body: Cell =
      this.version === 'v4R2'
        ? v4R2.createTransfer(order)
        : v5R1.createTransfer({ ...order, authType: 'internal' });
    // The init goes along even after the first message, so a wallet not yet deployed can be set up
    // by it.
    const message = external({ to: this.address, init: this.wallets[this.version].init, body });
    return beginCell().store(storeMessage(message)).endCell().toBoc().toString('base64');
  }

  async transfer(amount: bigint, to: Address, excessTo: Address): Promise<MessageRelaxed> {
    const wallet = await usdtWallet(this.localnet, this.address);
    const body = jettonTransfer(amount, { to, excessTo });
    // Addressed to the owner's own jetton wallet, not to the recipient, who is named in the body.
    // The 0.1 TON pays for the transfer, and what is left goes to `excessTo`.
    return internal({ to: wallet, value: toNano('0.1'), body });
  }

  private get headers() {
    return { 'x-tonconnect-auth': this.token, 'content-type': 'application/json' };
  }

  private get wallets() {
    const { publicKey } = keyPairFromSeed(Buffer.alloc(32, this.seed));
    return {
      v4R2: WalletContractV4.create({ workchain: 0, publicKey }),
      v5R1: WalletContractV5R1.create({ publicKey }),
    };
  }
}

/**
 * The jetton master computes the address from the owner's, so the answer doesn't depend on the
 * wallet having been deployed.
 */
async function usdtWallet({ chains, assets }: Localnet, owner: Address): Promise<Address> {
  const cell = beginCell().storeAddress(owner).endCell();
  const { stack } = await chains.mainnet.runGetMethod(assets.mainnet.jettons.usdt, 'get_wallet_address', [
    { type: 'slice', cell },
  ]);
  if (stack[0]?.type !== 'slice') throw new Error('The token has no wallets');
  return stack[0].cell.beginParse().loadAddress();
}

export async function usdtOf(localnet: Localnet, owner: Address): Promise<bigint> {
  const wallet = await usdtWallet(localnet, owner);
  const { stack } = await localnet.chains.mainnet.runGetMethod(wallet, 'get_wallet_data');
  // The balance is the first value of the result; anything but an integer there counts as no
  // tokens.
  return stack[0]?.type === 'int' ? stack[0].value : 0n;
}
