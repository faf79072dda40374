import { type Address, type Cell, contractAddress, type StateInit } from '@ton/core';
import {
  WalletContractV3R1,
  WalletContractV3R2,
  WalletContractV4,
  WalletContractV5Beta,
  WalletContractV5R1,
} from '@ton/ton';
import { walletV4R1 } from '../../chain/wallet-versions';
import type { NetworkName } from '../../network';
import { attempt } from './bodies';

interface WalletVersion {
  interface: string;
  /** Bits before the public key in the contract's data. */
  keyOffset: number;
  create(publicKey: Buffer, networkGlobalId: number): { address: Address; init: { code: Cell; data: Cell } };
}

const networkGlobalIds: Readonly<Record<NetworkName, number>> = { mainnet: -239, testnet: -3 };

const versions: readonly WalletVersion[] = [
  {
    interface: 'wallet_v3r1',
    keyOffset: 64,
    create: (publicKey) => WalletContractV3R1.create({ workchain: 0, publicKey }),
  },
  {
    interface: 'wallet_v3r2',
    keyOffset: 64,
    create: (publicKey) => WalletContractV3R2.create({ workchain: 0, publicKey }),
  },
  { interface: 'wallet_v4r1', keyOffset: 64, create: walletV4R1 },
  {
    interface: 'wallet_v4r2',
    keyOffset: 64,
    create: (publicKey) => WalletContractV4.create({ workchain: 0, publicKey }),
  },
  {
    interface: 'wallet_v5_beta',
    keyOffset: 113,
    create: (publicKey, networkGlobalId) =>
      WalletContractV5Beta.create({ publicKey, walletId: { networkGlobalId, workchain: 0 } }),
  },
  {
    interface: 'wallet_v5r1',
    keyOffset: 65,
    create: (publicKey, networkGlobalId) =>
      WalletContractV5R1.create({ publicKey, walletId: { networkGlobalId } }),
  },
];

const byCode = new Map(
  versions.map((version) => [
    version.create(Buffer.alloc(32), networkGlobalIds.mainnet).init.code.hash().toString('hex'),
    version,
  ]),
);

/** The name by which explorers know a common wallet contract. */
export function walletInterface(code: Cell): string | undefined {
  return byCode.get(code.hash().toString('hex'))?.interface;
}

/** Where the common wallet contracts of a key stand, deployed or not. */
export function walletAddresses(publicKey: Buffer, network: NetworkName): Address[] {
  return versions.map((version) => version.create(publicKey, networkGlobalIds[network]).address);
}

/** The key that a wallet of a common version holds in its data. */
export function keyInside(code: Cell, data: Cell): Buffer | undefined {
  const version = byCode.get(code.hash().toString('hex'));
  return version && attempt(() => data.beginParse().skip(version.keyOffset).loadBuffer(32));
}

/** The key of the wallet that a state init would deploy at the address; undefined if it isn't one. */
export function publicKeyOf(init: StateInit, address: Address): Buffer | undefined {
  const { code, data } = init;
  if (!code || !data || !contractAddress(address.workChain, init).equals(address)) return undefined;
  return keyInside(code, data);
}
