import { Address, toNano } from '@ton/core';
import { WebSocket } from 'ws';
import type { Localnet } from '../../../localnet/server';
import { config } from '../config/config';
import { WalletContractVersion } from '../model/contract-version';
import { WalletNetwork } from '../model/WalletNetwork';
import { unlockPort } from '../ports';
import { generateMnemonic, mnemonicToKeyPair } from '../vault/mnemonic';
import { vault, vd } from '../vd';
import type { Wallet } from '../Wallet';
import { startTestNetwork } from './startTestNetwork';

export const TEST_PASSCODE = '1234';

interface WalletOptions {
  version?: WalletContractVersion;
  isTestnet?: boolean;
  /** In TON; "0" leaves the account untouched. */
  balance?: string;
  /** A new one if absent. */
  mnemonic?: string;
}

/** Waits until the check stops throwing, however busy the machine is. */
export async function eventually(check: () => unknown): Promise<void> {
  for (let attempt = 0; ; attempt++) {
    try {
      await check();
      return;
    } catch (error) {
      if (attempt === 1500) throw error;
      await new Promise((resolve) => setTimeout(resolve, 20));
    }
  }
}

/** Brings the wallet's data up to date, also when a preload is running. */
export async function refresh(wallet: Wallet): Promise<void> {
  await eventually(() => expect(wallet.status.data.isLoading).toBe(false));
  await wallet.preload();
}

/** Points the configuration at the local network, gives the engine websockets, and keeps its log off the console. */
export async function connectTo(localnet: Localnet): Promise<void> {
  Object.assign(globalThis, { WebSocket });
  const { log } = console;
  console.log = (first, ...rest) => String(first).startsWith('\x1b[') || log(first, ...rest);

  const { mainnet, testnet } = await (await fetch(`${localnet.url}/keys/all`)).json();
  await config.set(mainnet);
  await config.set(testnet, true);
}

/**
 * Starts a local network and `vd` with one funded wallet, which is current and loaded. Every unlock succeeds. Call it
 * once per test file, and `close` at its end; `addWallet` gives a test a wallet of its own.
 */
export async function startTestEngine(options?: WalletOptions) {
  const localnet = await startTestNetwork();
  await connectTo(localnet);
  unlockPort.provide(async (identifier) => {
    const mnemonic = await vault.exportWithPasscode(identifier, TEST_PASSCODE);
    return { mnemonic, passcode: TEST_PASSCODE, getKeyPair: () => mnemonicToKeyPair(mnemonic) };
  });
  await vd.init();

  /** Resolves once the wallet shows it. */
  async function fund(wallet: Wallet, tons: string) {
    const chain = localnet.chains[wallet.isTestnet ? 'testnet' : 'mainnet'];
    await chain.fund(Address.parse(wallet.address.ton.raw), toNano(tons));
    await refresh(wallet);
  }

  /** The new wallet becomes the current one. */
  async function addWallet(options: WalletOptions = {}) {
    const { version = WalletContractVersion.v4R2, isTestnet = false, balance = '100' } = options;
    const mnemonic = options.mnemonic ?? (await generateMnemonic());
    const network = isTestnet ? WalletNetwork.testnet : WalletNetwork.mainnet;
    const [identifier = ''] = await vd.importWallet(mnemonic, TEST_PASSCODE, [version], { network });
    const wallet = vd.wallets.get(identifier);
    if (!wallet) throw new Error('The wallet was not added');
    await (balance === '0' ? refresh(wallet) : fund(wallet, balance));
    await eventually(() => expect(wallet.tonProof.tonProofToken).toBeTruthy());
    return { wallet, mnemonic };
  }

  async function close() {
    for (const wallet of vd.wallets.values()) wallet.stop();
    await localnet.close();
  }

  return { localnet, ...(await addWallet(options)), addWallet, fund, close };
}

export type TestEngine = Awaited<ReturnType<typeof startTestEngine>>;
