import type { KeyValueStorage } from '@/platform/storage/types';
import { backoff } from '@/utils/backoff';
import { type ChainName, getChainName } from '@/utils/chain-name';
import { delay } from '@/utils/delay';
import { network } from '../network';
import { type Fields, isRecord, StoredDocument } from '../state/StoredDocument';
import type { ConfigKey, ConfigValues } from './values';

interface Options {
  storage: KeyValueStorage;
  defaultConfig: ConfigValues;
  /** How the boot service is asked; `params` gives the query for each attempt. */
  request: { host: string; params: () => object };
}

type Table = Partial<ConfigValues>;
type Tables = Record<ChainName, Table>;

/** Takes over the tables that a document has. Anything else in their place would fail every later look-up. */
function replaceTables(tables: Tables, document: Fields) {
  for (const name of ['mainnet', 'testnet'] as const) {
    const table = document[name];
    if (isRecord(table)) tables[name] = table as Table;
  }
}

/** Lays a stored copy under what is in memory, which is newer if the copy could only be read late. */
function fillTables(tables: Tables, copy: Fields) {
  for (const name of ['mainnet', 'testnet'] as const) {
    const table = copy[name];
    if (isRecord(table)) tables[name] = { ...(table as Table), ...tables[name] };
  }
}

/**
 * The app's settings from afar. What was set on this device comes first, then what the boot service handed out, then
 * the defaults; only an absent value lets the next one speak.
 */
export class AppConfig {
  static readonly CONFIG_VERSION = 4;
  /** Start-up doesn't wait longer for a boot service that takes a request and never answers. */
  static readonly LONGEST_WAIT = 15_000;

  private readonly serverConfig: Tables = { mainnet: {}, testnet: {} };
  private readonly clientConfig: Tables = { mainnet: {}, testnet: {} };
  private readonly serverCopy: StoredDocument;
  private readonly clientCopy: StoredDocument;

  constructor(private readonly options: Options) {
    const { storage } = options;
    const openCopy = (name: string, tables: Tables) =>
      new StoredDocument({
        storage,
        key: `__${name}-config__v${AppConfig.CONFIG_VERSION}`,
        take: (copy) => fillTables(tables, copy),
      });
    this.serverCopy = openCopy('server', this.serverConfig);
    this.clientCopy = openCopy('client', this.clientConfig);
  }

  /** Waits for the boot service only where no earlier answer of it is stored. Never fails. */
  async load(): Promise<void> {
    await this.loadFromStorage();
    const { isLoaded } = this;
    const isAnswered = this.loadFromServer();
    if (!isLoaded) {
      await Promise.race([isAnswered, delay(AppConfig.LONGEST_WAIT)]);
    }
  }

  get isLoaded(): boolean {
    return Object.keys(this.serverConfig.mainnet).length > 0;
  }

  get<Key extends ConfigKey>(key: Key, isTestnet = false): ConfigValues[Key] {
    const value = this.clientConfig[getChainName({ isTestnet })][key];
    return value === undefined ? this.server.get(key, isTestnet) : value;
  }

  /** Looks past what was set on this device. */
  readonly server = {
    get: <Key extends ConfigKey>(key: Key, isTestnet = false): ConfigValues[Key] => {
      const value = this.serverConfig[getChainName({ isTestnet })][key];
      return value === undefined ? this.options.defaultConfig[key] : value;
    },
  };

  /** Sets values for this device; one set to undefined is the boot service's again. */
  async set(values: Table, isTestnet = false): Promise<void> {
    Object.assign(this.clientConfig[getChainName({ isTestnet })], values);
    await this.clientCopy.write(() => this.clientConfig);
  }

  private async loadFromStorage() {
    await Promise.all([this.serverCopy.read(), this.clientCopy.read()]);
  }

  /** Resolves with the first attempt, however it ends. Failed ones are repeated while the app runs on. */
  private loadFromServer() {
    const { host, params } = this.options.request;
    return new Promise<void>((resolve) => {
      const ask = async () => {
        const { data } = await network.get(host, { params: params() });
        this.saveServerConfig(data);
      };
      backoff(() => ask().finally(resolve), 1000).catch(() => {});
    });
  }

  private saveServerConfig(reply: unknown) {
    if (isRecord(reply)) {
      replaceTables(this.serverConfig, reply);
      this.serverCopy.write(() => this.serverConfig).catch(() => {});
    }
  }
}
