/*
 * Turns a phrase, an address or a public key into wallet records and puts them into the wallet
 * list. The methods pass drafts of records to the list as a callback, and `createRecord` fills in
 * what a draft leaves open. Kinds with a phrase go through `addWithPhrase`, which also writes to
 * the vault; the others need the list alone. Apart from `addCopy`, the adding methods end in
 * `selectFirst` and return the identifiers of the new wallets.
 */
import type { KeyPair } from '@ton/crypto';
import { Address } from '../address/Address';
import { config } from '../config/config';
import type { Skyvane } from '../indexer/Skyvane';
import type { WalletList } from '../list/WalletList';
import { newestFirst, type WalletContractVersion } from '../model/contract-version';
import { WalletNetwork } from '../model/WalletNetwork';
import { DEFAULT_WALLET_STYLE_CONFIG, type WalletConfig, WalletType } from '../model/wallet-config';
import type { AppVault } from '../vault/AppVault';
import { generateMnemonic } from '../vault/mnemonic';
import type { Wallet } from '../Wallet';
import { findVersion, HARDWARE_VERSION, type LedgerCandidate } from './candidates';
import { NoActiveWalletError, UnknownContractError } from './errors';
import { getCopyName, getLedgerWalletNames, getNewWalletName, withVersionName } from './wallet-names';

export type ImportOptions = Partial<
  Pick<WalletConfig, 'network' | 'workchain' | 'configPubKey' | 'allowedDestinations' | 'color' | 'emoji'>
>;

export type ChosenLedgerAccount = Pick<LedgerCandidate, 'pubkey' | 'version' | 'address' | 'accountIndex'>;

type RecordFields = Partial<WalletConfig> & Pick<WalletConfig, 'version' | 'type' | 'pubkey'>;

const workchainOf = (address: string) => Address.parse(address).address.workChain;

/** The battery knows a wallet by its proof token. Neither is waited for. */
function signInToServices(wallet: Wallet, keyPair: KeyPair) {
  // The battery is loaded after the proof because it depends on it. If either fails, the error is
  // swallowed and the wallet stays added.
  wallet.tonProof
    .obtainProof(keyPair)
    .then(() => wallet.battery.load())
    .catch(() => {});
}

/** Adds wallets of every kind. Unless it is a copy, the first one added is selected. */
export class WalletAdder {
  constructor(
    private readonly list: WalletList,
    private readonly vault: AppVault,
    private readonly mainnet: Skyvane,
  ) {}

  async createWallet(passcode: string): Promise<string[]> {
    return this.importWallet(await generateMnemonic(), passcode, [config.get('default_wallet_version')]);
  }

  /**
   * Each version becomes a wallet of its own with the same phrase. The drafts' names and versions
   * win over `extra`, and the public key is filled in by `addWithPhrase`.
   */
  async importWallet(
    mnemonic: string,
    passcode: string,
    versions: readonly WalletContractVersion[],
    extra: ImportOptions = {},
  ): Promise<string[]> {
    const wallets = await this.addWithPhrase(mnemonic, passcode, () =>
      this.draftVersions(versions).map((draft) =>
        this.createRecord({ ...extra, ...draft, type: WalletType.Regular, pubkey: '' }),
      ),
    );
    return this.selectFirst(wallets);
  }

  /** Adds nothing if `wait`, which gets the indexer's answer, rejects. */
  async addWatchOnlyWallet(
    address: string,
    name?: string,
    wait = <Answer>(answer: Promise<Answer>) => answer,
  ): Promise<string[]> {
    const raw = Address.parse(address).toRaw();
    const { public_key: pubkey } = await wait(this.mainnet.accounts.getAccountPublicKey(raw));
    // A public key does not tell which contract is in use. The version is the one whose address,
    // derived from the key, equals `raw`; if there is none, this throws before the list is
    // touched.
    const version = findVersion(await Address.fromPubkey(pubkey, false), raw);
    if (!version) throw new UnknownContractError();
    return this.add(() => [
      { name, type: WalletType.WatchOnly, pubkey, version, workchain: workchainOf(raw) },
    ]);
  }

  addLedgerWallets(accounts: readonly ChosenLedgerAccount[], deviceId: string, deviceModel: string) {
    return this.add(() => {
      // Named together inside the callback, as `takenNames` does not yet contain the other
      // accounts of the same call.
      const names = getLedgerWalletNames(deviceModel, accounts.length, this.takenNames);
      return accounts.map(({ pubkey, version, address, accountIndex }, index) => ({
        name: names[index],
        type: WalletType.Ledger,
        pubkey,
        version,
        workchain: workchainOf(address),
        ledger: { deviceId, deviceModel, accountIndex },
      }));
    });
  }

  /** Adds nothing if a saved wallet can sign with this key already. */
  addKeystoneWallet(pubkey: string, name?: string, keystone?: WalletConfig['keystone']) {
    // Checked when the list runs the callback, not when the method is called. A watch-only wallet
    // with this key does not count, since it cannot sign. If the key is saved, the result is an
    // empty array and the selection stays.
    const isSaved = () =>
      this.list.records.some((record) => record.pubkey === pubkey && record.type !== WalletType.WatchOnly);
    return this.add(() =>
      isSaved() ? [] : [{ name, type: WalletType.Keystone, pubkey, version: HARDWARE_VERSION, keystone }],
    );
  }

  addSignerWallet(
    pubkey: string,
    name?: string,
    versions: readonly WalletContractVersion[] = [config.get('default_wallet_version')],
    isDeeplink = false,
  ) {
    const type = isDeeplink ? WalletType.SignerDeeplink : WalletType.Signer;
    return this.add(() => this.draftVersions(versions, name).map((draft) => ({ ...draft, type, pubkey })));
  }

  /** Adds the current wallet's key under another contract version. The selection stays. */
  async addCopy(version: WalletContractVersion): Promise<string> {
    const source = this.list.current;
    if (!source) throw new NoActiveWalletError();
    // Key, type, network and style are taken over from the source. The identifier has to be new,
    // because the vault and the list tell wallets apart by it.
    const record: WalletConfig = {
      ...source.config,
      identifier: crypto.randomUUID(),
      version,
      name: getCopyName(source.config.name, version),
      // Only a lockup wallet can live on another one.
      workchain: 0,
    };

    // The vault files a phrase under wallet identifiers, so the copy needs an entry of its own.
    // Wallets of other kinds have no phrase to store.
    if (source.isMnemonic) {
      const { mnemonic, passcode } = await source.signer.getMnemonic();
      await this.addWithPhrase(mnemonic, passcode, () => [record]);
    } else {
      await this.list.add(async () => [record]);
    }
    // Both wallets hang on the same key, so the source's last backup holds for the copy as well.
    this.list.instances.get(record.identifier)?.saveLastBackupTimestamp(source.setup.data.lastBackupAt);
    this.list.emit();
    return record.identifier;
  }

  private get takenNames() {
    return this.list.all.map((wallet) => wallet.config.name);
  }

  /** Name and version of each wallet that one key gets, newest version first. */
  private draftVersions(versions: readonly WalletContractVersion[], name?: string) {
    // One base name serves all versions. With a single version it is used as it is; with two or
    // more, each gets its version added. An empty name counts as none.
    const base = name || getNewWalletName(this.takenNames);
    return newestFirst(
      versions.map((version) => ({
        version,
        name: versions.length > 1 ? withVersionName(base, version) : base,
      })),
    );
  }

  /**
   * Network and workchain are set after the spread, so a field that is present but undefined still
   * gets its default. Records of one batch do not see each other's names: callers that add several
   * must name them beforehand.
   */
  private createRecord({ name, ...fields }: RecordFields): WalletConfig {
    return {
      ...DEFAULT_WALLET_STYLE_CONFIG,
      ...fields,
      name: name || getNewWalletName(this.takenNames),
      identifier: crypto.randomUUID(),
      network: fields.network ?? WalletNetwork.mainnet,
      workchain: fields.workchain ?? 0,
    };
  }

  private async add(draft: () => RecordFields[]) {
    return this.selectFirst(
      await this.list.add(async () => draft().map((fields) => this.createRecord(fields))),
    );
  }

  /** The phrase is stored before the records that need it, and gives them their `pubkey`. */
  private async addWithPhrase(mnemonic: string, passcode: string, draft: () => WalletConfig[]) {
    // Set inside the callback and needed after it, when the list has made the wallets that sign
    // in.
    let keyPair: KeyPair | undefined;
    const wallets = await this.list.add(async () => {
      const records = draft();
      const identifiers = records.map(({ identifier }) => identifier);
      // If this rejects, the callback returns no records, so no wallet is listed whose phrase is
      // missing from the vault.
      keyPair = await this.vault.import(identifiers, mnemonic, passcode, {
        replaceUnreadable: !this.list.needsVault,
      });
      const pubkey = Buffer.from(keyPair.publicKey).toString('hex');
      return records.map((record) => ({ ...record, pubkey }));
    });
    if (keyPair) for (const wallet of wallets) signInToServices(wallet, keyPair);
    return wallets;
  }

  private async selectFirst(wallets: Wallet[]) {
    // An empty result leaves the current selection alone.
    if (wallets[0]) await this.list.select(wallets[0]);
    return wallets.map(({ identifier }) => identifier);
  }
}
