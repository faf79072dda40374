/*
 * Builds wallets and jettons for tests that need real state but no network. The wallet is the real
 * class on top of an in-memory store and a stream whose subscribe does nothing. Its states are
 * filled after construction, so it counts as loaded with no jettons, and a test overwrites just
 * the parts it is about.
 */
import { asPlainAmount } from '@/utils/amounts/amount';
import { JettonVerificationType } from '@/wallet/indexer/words';
import type { JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import { WalletContractVersion } from '@/wallet/model/contract-version';
import { WalletNetwork } from '@/wallet/model/WalletNetwork';
import { WalletType } from '@/wallet/model/wallet-config';
import { TonPriceManager } from '@/wallet/price/TonPriceManager';
import { AccountsStream } from '@/wallet/stream/AccountsStream';
import { rawAddress } from '@/wallet/testing/fixtures';
import { MemoryStore } from '@/wallet/testing/TestPhone';
import { vd } from '@/wallet/vd';
import { Wallet } from '@/wallet/Wallet';

/** A price in dollars, with TON at $2. */
export const rate = (fiat: number) => ({ fiat, usd: fiat, ton: fiat / 2, diff_24h: '+1%' });

/**
 * The address comes from the index, and rates are looked up by address, so an index should be used
 * once per wallet. A jetton is whitelisted unless the test says otherwise.
 */
export const createJetton = (
  index: number,
  symbol: string,
  balance: string,
  verification: JettonVerificationType = JettonVerificationType.Whitelist,
): JettonBalanceModel => ({
  jettonAddress: rawAddress(index),
  walletAddress: rawAddress(0),
  balance: asPlainAmount(balance),
  metadata: { address: rawAddress(index), name: symbol, symbol, decimals: 9 },
  verification,
  isCompressed: false,
  isTransferable: true,
});

/** A loaded wallet that talks to nobody: the test sets its states. */
export function createOfflineWallet(tons = '10') {
  const storage = new MemoryStore();
  const stream = new AccountsStream(false);
  // Must be in place before the wallet is built. The empty function stands for the unsubscribe
  // that a caller expects back.
  jest.spyOn(stream, 'subscribe').mockReturnValue(() => {});
  const tonPrice = new TonPriceManager(vd.skyvane.mainnet, storage);
  // Every call uses this same record, so two wallets in one test share their identifier but
  // neither storage nor state.
  const record = {
    identifier: 'wallet',
    name: 'Wallet',
    color: 'SteelGray',
    emoji: '',
    version: WalletContractVersion.v4R2,
    type: WalletType.Regular,
    pubkey: '01'.repeat(32),
    network: WalletNetwork.mainnet,
    workchain: 0,
  } as const;
  const wallet = new Wallet(record, storage, tonPrice, stream);
  // rate(2) also gives a ton price of 2 / 2 = 1, as it must be for TON itself.
  tonPrice.state.set({ ton: rate(2) });
  wallet.balances.state.set({ ton: asPlainAmount(tons), isLoaded: true });
  // Without this flag there would be no total, even for a wallet that holds nothing but TON.
  wallet.jettons.state.set({ isLoaded: true });
  return wallet;
}
