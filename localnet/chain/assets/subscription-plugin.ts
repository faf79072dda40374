import {
  type Address,
  beginCell,
  type Cell,
  contractAddress,
  loadMessage,
  type TupleItem,
  TupleReader,
} from '@ton/core';
import { loadExtendedAction, type OutActionWalletV4 } from '@ton/ton/dist/wallets/v4/WalletContractV4Actions';
import { contractCode } from '../../contracts/compile';
import type { Chain } from '../types';

interface Terms {
  wallet: Address;
  beneficiary: Address;
  amount: bigint;
  period: number;
}

/** A plugin of our own that speaks the standard's messages, for wallets that didn't subscribe through the app. */
export async function subscriptionPlugin({ wallet, beneficiary, amount, period }: Terms) {
  const data = beginCell()
    .storeAddress(wallet)
    .storeAddress(beneficiary)
    .storeCoins(amount)
    .storeUint(period, 32)
    .storeUint(0, 32)
    .endCell();
  const init = { code: await contractCode('subscription'), data };
  return { address: contractAddress(0, init), init };
}

export const pluginPayment = beginCell().storeUint(0xf06c7567, 32).endCell();
export const pluginDestruct = beginCell().storeUint(0x64737472, 32).storeUint(0, 64).endCell();

/** The hash of TON's standard plugin for recurring payments, which the app installs. */
const STANDARD_CODE = '52161446bb3e6f811f3ceb163c8be33710fe41086c3a047ee928c2d94743fc2d';
/** Signature, wallet id, expiry and seqno. */
const ORDER_HEAD_BITS = 512 + 3 * 32;

/** What a v4 wallet's signed message asks of the wallet. Throws for the message of another contract. */
export function readPluginOrder(message: Cell): { wallet: Address; action: OutActionWalletV4 } {
  const { info, body } = loadMessage(message.beginParse());
  if (info.type !== 'external-in') throw new Error('The message comes from no wallet');
  return { wallet: info.dest, action: loadExtendedAction(body.beginParse().skip(ORDER_HEAD_BITS)) };
}

/** The standard plugin that an order installs, and pays at once. Null for any other order. */
export function readInstallation(action: OutActionWalletV4) {
  if (action.type !== 'addAndDeployPlugin') return null;
  const { workchain, stateInit, forwardAmount } = action;
  const { code, data } = stateInit;
  if (!data || code?.hash().toString('hex') !== STANDARD_CODE) return null;
  const terms = data.beginParse();
  return {
    address: contractAddress(workchain, stateInit),
    paid: forwardAmount,
    wallet: terms.loadAddress(),
    beneficiary: terms.loadAddress(),
    amount: terms.loadCoins(),
    period: terms.loadUint(32),
    // Start, timeout and the record of payments stand between.
    subscriptionId: terms.skip(4 * 32 + 8).loadUint(32),
  };
}

export async function isPluginInstalled(chain: Chain, wallet: Address, plugin: Address): Promise<boolean> {
  const args: TupleItem[] = [
    { type: 'int', value: BigInt(plugin.workChain) },
    { type: 'int', value: BigInt(`0x${plugin.hash.toString('hex')}`) },
  ];
  const { exitCode, stack } = await chain.runGetMethod(wallet, 'is_plugin_installed', args);
  return exitCode === 0 && new TupleReader(stack).readBoolean();
}

/** Null once the plugin is gone. */
export async function readLastPayment(chain: Chain, plugin: Address): Promise<number | null> {
  const { exitCode, stack } = await chain.runGetMethod(plugin, 'get_subscription_data');
  // Wallet, beneficiary, amount, period, start and timeout stand before.
  return exitCode === 0 ? new TupleReader(stack).skip(6).readNumber() : null;
}
