import { asNanoAmount, type NanoAmount } from '@/utils/amounts/amount';
import { Address } from '../address/Address';
import type { WalletAddresses } from '../address/fromPubkey';
import { config } from '../config/config';
import type { Skyvane } from '../indexer/Skyvane';
import { newestFirst, WalletContractVersion } from '../model/contract-version';
import type { WalletConfig } from '../model/wallet-config';
import { mnemonicToKeyPair } from '../vault/mnemonic';

/** An account that the user is offered for import. */
export interface WalletCandidate {
  pubkey: string;
  version: WalletContractVersion;
  /** Raw; friendly for a Keystone. */
  address: string;
  balance: NanoAmount;
  /** Whether the account holds jettons. */
  tokens: boolean;
}

export interface LedgerCandidate extends WalletCandidate {
  accountIndex: number;
  isAdded: boolean;
}

/** An account as a Ledger reports it: raw address, key in hex. */
export interface LedgerAccount {
  address: string;
  pubkey: string;
  index: number;
}

/** The only contract that Ledger and Keystone sign for. */
export const HARDWARE_VERSION = WalletContractVersion.v4R2;

/** The contract version that has this address, if any of a key's versions does. */
export const findVersion = (addresses: WalletAddresses, address: string) =>
  Object.values(WalletContractVersion).find((version) => Address.compare(addresses[version]?.raw, address));

async function hasTokens(skyvane: Skyvane, accountId: string) {
  const { balances } = await skyvane.accounts.getAccountJettonsBalances({ accountId });
  return balances.length > 0;
}

async function getHoldings(skyvane: Skyvane, address: string) {
  const [{ balance }, tokens] = await Promise.all([
    skyvane.accounts.getAccount(address),
    hasTokens(skyvane, address),
  ]);
  return { balance, tokens };
}

/**
 * The key's accounts on the chain, and always the default version. An indexer may leave out an account that has never
 * sent anything: with `usedVersion`, that one is listed all the same if it holds something.
 */
export async function getWalletsInfo(
  skyvane: Skyvane,
  pubkey: string,
  isTestnet: boolean,
  usedVersion?: WalletContractVersion,
) {
  const [{ accounts }, addresses] = await Promise.all([
    skyvane.pubkeys.getWalletsByPublicKey(pubkey),
    Address.fromPubkey(pubkey, isTestnet),
  ]);
  const known = accounts.flatMap(({ address, balance }) => {
    const version = findVersion(addresses, address);
    return version ? [{ pubkey, version, address, balance }] : [];
  });
  const candidates: WalletCandidate[] = await Promise.all(
    known.map(async (account) => ({ ...account, tokens: await hasTokens(skyvane, account.address) })),
  );

  const isListed = (version: WalletContractVersion) =>
    candidates.some((candidate) => candidate.version === version);

  const usedAddress = usedVersion && addresses[usedVersion]?.raw;
  if (usedAddress && !isListed(usedVersion)) {
    const holdings = await getHoldings(skyvane, usedAddress);
    if (BigInt(holdings.balance) > 0n || holdings.tokens) {
      candidates.push({ pubkey, version: usedVersion, address: usedAddress, ...holdings });
    }
  }

  const version = config.get('default_wallet_version');
  const address = addresses[version]?.raw;
  if (address && !isListed(version)) {
    candidates.push({ pubkey, version, address, balance: asNanoAmount(0), tokens: false });
  }
  return newestFirst(candidates);
}

export async function getWalletsInfoByMnemonic(
  skyvane: Skyvane,
  mnemonic: string,
  isTestnet: boolean,
  usedVersion?: WalletContractVersion,
) {
  const { publicKey } = await mnemonicToKeyPair(mnemonic);
  return getWalletsInfo(skyvane, publicKey.toString('hex'), isTestnet, usedVersion);
}

export function getLedgerWalletsInfo(
  skyvane: Skyvane,
  accounts: readonly LedgerAccount[],
  deviceId: string,
  saved: readonly WalletConfig[],
): Promise<LedgerCandidate[]> {
  return Promise.all(
    accounts.map(async ({ address, pubkey, index }) => ({
      pubkey,
      version: HARDWARE_VERSION,
      address,
      ...(await getHoldings(skyvane, address)),
      accountIndex: index,
      // With another passphrase the same device has other accounts.
      isAdded: saved.some(
        ({ ledger, pubkey: savedKey }) =>
          ledger?.deviceId === deviceId && ledger.accountIndex === index && savedKey === pubkey,
      ),
    })),
  );
}

export async function getKeystoneWalletInfo(skyvane: Skyvane, pubkey: string): Promise<WalletCandidate[]> {
  const { raw, friendly } = (await Address.fromPubkey(pubkey, false))[HARDWARE_VERSION];
  return [{ pubkey, version: HARDWARE_VERSION, address: friendly, ...(await getHoldings(skyvane, raw)) }];
}
