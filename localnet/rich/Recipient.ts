import { type Address, type Cell, internal, type StateInit, toNano } from '@ton/core';
import type { Assets, SandboxChain } from '../chain';
import { jettonWalletOf } from '../chain/assets/jettons';
import type { Curiosities } from './curiosities';

/** The wallet that is being enriched, with the network around it. */
export class Recipient {
  constructor(
    readonly address: Address,
    readonly chain: SandboxChain,
    readonly assets: Assets,
    readonly curiosities: Curiosities,
  ) {}

  /** Sends so many TON in the wallet's name and at its cost. */
  async send(
    to: Address,
    ton: string,
    body?: Cell | string,
    options: { bounce?: boolean; init?: StateInit } = {},
  ) {
    await this.chain.impersonate(this.address, [internal({ to, value: toNano(ton), body, ...options })]);
  }

  /** Has the wallet's jetton wallet for the token do what the body asks. */
  async order(master: Address, body: Cell) {
    await this.send(await jettonWalletOf(this.chain, master, this.address), '0.1', body);
  }
}
