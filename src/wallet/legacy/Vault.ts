import type { KeyPair } from '@ton/crypto';
import type { LockupConfig } from '@/utils/chain/lockup-config';
import { config } from '../config/config';
import { contractVersionsMap } from '../contracts/versions';
import { getWalletContract, type WalletContract } from '../contracts/wallet-contract';
import { WalletContractVersion } from '../model/contract-version';
import { WalletNetwork } from '../model/WalletNetwork';
import type { WalletConfig } from '../model/wallet-config';
import { InvalidMnemonicError } from '../vault/errors';
import { generateMnemonic, mnemonicToKeyPair, validateMnemonic } from '../vault/mnemonic';

export interface VaultInfo extends Pick<WalletConfig, 'version' | 'configPubKey' | 'allowedDestinations'> {
  /** The wallet's identifier; random for a phrase that has no wallet yet. */
  name: string;
  tonPubkey: Buffer;
  workchain?: number;
}

/** A vault's public form, its key in hex. */
export type VaultJSON = Omit<VaultInfo, 'tonPubkey' | 'version'> & {
  tonPubkey: string;
  version?: WalletContractVersion | '';
};

/** One wallet's public data, in memory. Phrases are stored by `AppVault`, not here. */
export class Vault {
  constructor(protected info: VaultInfo) {}

  static async generate(name: string): Promise<UnlockedVault> {
    return Vault.restore(name, await generateMnemonic(), [config.get('default_wallet_version')]);
  }

  static async restore(
    name: string,
    mnemonic: string,
    versions: WalletContractVersion[],
    lockup?: LockupConfig | null,
  ): Promise<UnlockedVault> {
    if (!(await validateMnemonic(mnemonic))) throw new InvalidMnemonicError();
    const { publicKey } = await mnemonicToKeyPair(mnemonic);
    const info = { name, tonPubkey: publicKey, workchain: 0, version: versions[0] };
    const vault = new UnlockedVault(info, mnemonic, lockup ? [WalletContractVersion.LockupV1] : versions);
    if (lockup) vault.setConfig(lockup);
    return vault;
  }

  static fromJSON({ tonPubkey, version, ...rest }: VaultJSON): Vault {
    return new Vault({
      ...rest,
      tonPubkey: Buffer.from(tonPubkey, 'hex'),
      version: version || WalletContractVersion.v3R2,
    });
  }

  get name(): string {
    return this.info.name;
  }

  get workchain(): number {
    return this.info.workchain ?? 0;
  }

  getVersion(): WalletContractVersion {
    return this.info.version;
  }

  /** The contract, for get methods. The address of a v5 wallet depends on the network, which a vault doesn't know. */
  get tonWallet(): WalletContract | undefined {
    const { version, tonPubkey, configPubKey, allowedDestinations } = this.info;
    if (version === WalletContractVersion.v5Beta) return undefined;
    if (version === WalletContractVersion.v5R1) throw new Error(`A vault can't open a ${version} wallet`);
    const workchain = version === WalletContractVersion.LockupV1 ? this.workchain : 0;
    return getWalletContract(contractVersionsMap[version], tonPubkey, workchain, WalletNetwork.mainnet, {
      lockupPubKey: configPubKey,
      allowedDestinations,
    });
  }

  toJSON(): VaultJSON {
    const { name, tonPubkey, workchain, version, configPubKey, allowedDestinations } = this.info;
    return {
      name,
      tonPubkey: tonPubkey.toString('hex'),
      workchain,
      version,
      configPubKey,
      allowedDestinations,
    };
  }
}

/** A vault with its phrase. It lives as long as the operation that asked for it. */
export class UnlockedVault extends Vault {
  private keyPair?: Promise<KeyPair>;

  constructor(
    info: VaultInfo,
    readonly mnemonic: string,
    /** The contract versions to create for a new phrase. */
    readonly versions?: WalletContractVersion[],
  ) {
    super(info);
  }

  static ofWallet(wallet: WalletConfig, mnemonic: string): UnlockedVault {
    const tonPubkey = Buffer.from(wallet.pubkey, 'hex');
    return new UnlockedVault({ ...wallet, name: wallet.identifier, tonPubkey }, mnemonic);
  }

  setConfig(lockup: LockupConfig): void {
    this.info = {
      ...this.info,
      version: WalletContractVersion.LockupV1,
      workchain: lockup.workchain,
      configPubKey: lockup.config_pubkey,
      allowedDestinations: lockup.allowed_destinations,
    };
  }

  /** Derived once: PBKDF2 is slow on purpose. */
  getKeyPair(): Promise<KeyPair> {
    this.keyPair ??= mnemonicToKeyPair(this.mnemonic);
    return this.keyPair;
  }

  async getTonPrivateKey(): Promise<Buffer> {
    return (await this.getKeyPair()).secretKey;
  }
}
