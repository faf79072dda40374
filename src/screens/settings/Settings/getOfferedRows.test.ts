/*
 * Checks which optional settings rows the kinds of wallet get. A case overrides a few fields of a
 * regular mainnet V4R2 wallet, builds a real `Wallet` from them and compares the names of the rows
 * that are offered. The names stand in the order of the keys that `getOfferedRows` returns, so
 * moving a key there breaks the expectations here.
 */
import { WalletContractVersion } from '@/wallet/model/contract-version';
import { WalletNetwork } from '@/wallet/model/WalletNetwork';
import { DEFAULT_WALLET_STYLE_CONFIG, type WalletConfig, WalletType } from '@/wallet/model/wallet-config';
import { storage, vd } from '@/wallet/vd';
import { Wallet } from '@/wallet/Wallet';
import { getOfferedRows } from './getOfferedRows';

// Jest hoists both mocks above the imports, so modules loaded through `vd` and `Wallet` already
// get them.
jest.mock('@/platform/system/push', () => ({ push: { isAvailable: true } }));
jest.mock('@/wallet/stream/AccountsStream');

/**
 * The two `disable_*_button` flags are on because `support` and `contact` don't depend on a
 * wallet: otherwise they would show up in all the cases, even in the one without a wallet.
 */
const flags = {
  disable_apperance: false,
  disable_support_button: true,
  disable_feedback_button: true,
  address_style_settings: true,
};

function createWallet(fields: Partial<WalletConfig>) {
  const record: WalletConfig = {
    ...DEFAULT_WALLET_STYLE_CONFIG,
    identifier: 'wallet',
    type: WalletType.Regular,
    version: WalletContractVersion.v4R2,
    network: WalletNetwork.mainnet,
    pubkey: '07'.repeat(32),
    workchain: 0,
    ...fields,
  };
  return new Wallet(record, storage, vd.tonPrice, vd.accountsStream.mainnet);
}

const lockup = { version: WalletContractVersion.LockupV1, configPubKey: Buffer.alloc(32).toString('base64') };
const testnetW5 = { version: WalletContractVersion.v5R1, network: WalletNetwork.testnet };

test.each([
  ['a regular wallet', {}, 'backup notifications appearance battery w5 addressUpdate deleteAccount'],
  ['a testnet W5 wallet', testnetW5, 'backup appearance battery v4R2 addressUpdate deleteAccount'],
  ['a lockup wallet', lockup, 'backup notifications appearance battery addressUpdate deleteAccount'],
  ['a signer', { type: WalletType.Signer }, 'notifications appearance addressUpdate'],
  ['a Ledger', { type: WalletType.Ledger }, 'appearance addressUpdate'],
  ['a watched account', { type: WalletType.WatchOnly }, 'notifications'],
  ['no wallet', undefined, ''],
])('the optional rows of %s', (_, fields, expected) => {
  const wallet = fields && createWallet(fields);
  // Answers as if no other wallet shared the key: a V4R2 wallet is therefore offered `w5`, and a
  // W5 wallet isn't.
  jest.spyOn(vd, 'hasW5WithCurrentPubkey', 'get').mockReturnValue(!!wallet?.isW5Final);

  const rows = Object.entries(getOfferedRows({ wallet, hasTokens: false, hasDiamond: true, flags }));

  // An empty array adds nothing to `flatMap`, so rows that aren't offered leave no gap in the
  // text.
  expect(rows.flatMap(([name, isOffered]) => (isOffered ? name : [])).join(' ')).toBe(expected);
});
