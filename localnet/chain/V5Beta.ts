import { type Address, type Cell, contractAddress, type StateInit } from '@ton/core';
import { WalletContractV5Beta } from '@ton/ton';
import { contractCode } from '../contracts/compile';
import { newAccount, parseAccount, serializeAccount } from './accounts';

const published = WalletContractV5Beta.create({ publicKey: Buffer.alloc(32) }).init.code;

/**
 * The code of a v5Beta wallet is a library that only the real masterchain holds. Here a contract of our own runs
 * in its place, while whoever looks at the account sees the published code.
 */
export class V5Beta {
  private constructor(private readonly code: Cell) {}

  static async load(): Promise<V5Beta> {
    return new V5Beta(await contractCode('wallet-v5-beta'));
  }

  toRun(code: Cell): Cell {
    return code.equals(published) ? this.code : code;
  }

  toShow(code: Cell): Cell {
    return code.equals(this.code) ? published : code;
  }

  /** The account with the wallet set up if this state init does that, else as it was. */
  deploy(state: string, address: Address, { code, data }: StateInit, now: number): string {
    if (!code?.equals(published) || !data) return state;
    const shard = parseAccount(state);
    if (shard.account && shard.account.storage.state.type !== 'uninit') return state;
    if (!contractAddress(address.workChain, { code, data }).equals(address)) return state;
    shard.account ??= newAccount(address, 0n, now).account;
    if (shard.account) shard.account.storage.state = { type: 'active', state: { code: this.code, data } };
    return serializeAccount(shard);
  }
}
