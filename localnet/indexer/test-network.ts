/*
 * Sets up the indexer's HTTP API over a sandbox chain for tests, with funded people who sign and
 * send messages. `TestNetwork.start` builds everything, `person` adds wallets, and the functions
 * at the end make messages to pass to `Person.send`. Tests then read the outcome through `get` and
 * `post`, and call `close` when done.
 */
import websocket from '@fastify/websocket';
import {
  type Address,
  type Cell,
  comment as commentBody,
  internal,
  type MessageRelaxed,
  toNano,
} from '@ton/core';
import { type KeyPair, keyPairFromSeed } from '@ton/crypto';
import Fastify, { type FastifyInstance } from 'fastify';
import { type Assets, createChain, deployAssets, type SandboxChain } from '../chain';
import { jettonTransfer, nftTransfer } from '../chain/assets/transfers';
import { type SigningWallet, signTransfer } from '../chain/sign-transfer';
import { walletVersions } from '../chain/wallet-versions';
import { registerErrors } from '../http/errors';
import { Indexer, registerIndexer } from './index';

/** Somebody with a key, a wallet and some money. */
export class Person {
  readonly keys: KeyPair;
  readonly wallet: SigningWallet;
  /**
   * Counted here rather than read from the chain, so messages have to go out through `send` to
   * keep it in step.
   */
  private seqno = 0;

  constructor(
    private readonly chain: SandboxChain,
    seed: number,
    version: string,
  ) {
    // The seed fills all 32 bytes, so the same number gives the same keys each time.
    this.keys = keyPairFromSeed(Buffer.alloc(32, seed));
    this.wallet = walletVersions[version](this.keys.publicKey);
  }

  get address(): Address {
    return this.wallet.address;
  }

  get id(): string {
    return this.address.toRawString();
  }

  /** The next message that the wallet would take. */
  sign(...messages: MessageRelaxed[]): Cell {
    const timeout = this.chain.now() + 60;
    return signTransfer(this.wallet, {
      seqno: this.seqno,
      secretKey: this.keys.secretKey,
      timeout,
      messages,
    });
  }

  /**
   * Await each call before the next: the number rises only once the chain has taken the message,
   * so two calls at once would sign with the same one. After an error it stays as it was.
   */
  async send(...messages: MessageRelaxed[]): Promise<string> {
    const trace = await this.chain.send(this.sign(...messages));
    this.seqno += 1;
    return trace;
  }
}

/** The API over a chain of its own. */
export class TestNetwork {
  /**
   * Raised before use, so the first person gets seed 1 and no two of the first 255 share keys.
   */
  private seeds = 0;

  private constructor(
    readonly chain: SandboxChain,
    readonly assets: Assets,
    readonly indexer: Indexer,
    private readonly app: FastifyInstance,
    readonly url: string,
  ) {}

  static async start(): Promise<TestNetwork> {
    const chain = await createChain('mainnet');
    const indexer = new Indexer(chain);
    const assets = await deployAssets(chain);
    // Lets `close` end connections that are still open instead of waiting for them.
    const app = Fastify({ forceCloseConnections: true });
    registerErrors(app, { quiet: true, hasApp: false });
    // The plugin has to be loaded before the routes, or it can't take over their websocket
    // handlers.
    await app.register(websocket);
    registerIndexer(app, indexer, assets);
    // Port 0 has the system pick a free one, so several networks can run side by side; `listen`
    // returns the resulting URL.
    return new TestNetwork(chain, assets, indexer, app, await app.listen({ port: 0, host: '127.0.0.1' }));
  }

  close(): Promise<void> {
    return this.app.close();
  }

  async person(version = 'v4R2'): Promise<Person> {
    this.seeds += 1;
    const person = new Person(this.chain, this.seeds, version);
    await this.chain.fund(person.address, toNano(10));
    return person;
  }

  get(path: string) {
    return this.request(path);
  }

  post(path: string, body: object) {
    const headers = { 'content-type': 'application/json' };
    return this.request(path, { method: 'POST', headers, body: JSON.stringify(body) });
  }

  private async request(path: string, options?: RequestInit) {
    const reply = await fetch(this.url + path, options);
    const text = await reply.text();
    // Read as text first, since `JSON.parse` would throw on an empty reply. Error statuses are
    // returned like others, for the test to judge.
    return { status: reply.status, text, body: text ? JSON.parse(text) : undefined };
  }
}

/**
 * Without bounce the money stays even where no contract is deployed yet.
 */
export function pay(to: Address, amount: string, body?: string | Cell): MessageRelaxed {
  return internal({ to, value: toNano(amount), bounce: false, body });
}

interface TokenTransfer {
  wallet: Address;
  amount: bigint;
  from: Person;
  to: Person;
  comment?: string;
  forward?: bigint;
}

/**
 * The message goes to the token wallet, not to the receiver, who is named in the body. It is meant
 * for `from` to send.
 */
export function sendTokens({ wallet, amount, from, to, comment, forward }: TokenTransfer): MessageRelaxed {
  const delivery = { to: to.address, excessTo: from.address, forward };
  const body = jettonTransfer(amount, delivery, comment ? commentBody(comment) : null);
  return internal({ to: wallet, value: toNano('0.1'), body });
}

export function giveItem(item: Address, from: Person, to: Person): MessageRelaxed {
  const body = nftTransfer({ to: to.address, excessTo: from.address, forward: 0n });
  return internal({ to: item, value: toNano('0.1'), body });
}
