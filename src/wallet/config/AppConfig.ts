import { createListeners } from '@/platform/system/listeners';
import type { KeyValueStorage } from '@/platform/system/storage';
import { type ChainName, getChainName } from '@/utils/chain/chain-name';
import { backoff } from '@/utils/requests/backoff';
import { network } from '../network';
import { type Fields, isRecord, StoredDocument } from '../state/StoredDocument';
import type { ConfigKey, ConfigValues } from './values';

interface Options {
  storage: KeyValueStorage;
  defaultConfig: ConfigValues;
  /** How the boot service is asked; `params` gives the query for each attempt. */
  request: { host: string; params: () => object };
}

const MAX_RETRIES = 1000;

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
 * The remote configuration. Overrides set on this device come first, then the boot service's values, then the
 * defaults.
 */
export class AppConfig {
  static readonly CONFIG_VERSION = 4;
  /** Shorter than other requests': a first start waits for it. */
  static readonly TIMEOUT_MS = 15_000;

  private readonly serverConfig: Tables = { mainnet: {}, testnet: {} };
  private readonly clientConfig: Tables = { mainnet: {}, testnet: {} };
  private readonly serverCopy: StoredDocument;
  private readonly clientCopy: StoredDocument;
  private readonly listeners = createListeners<void>();
  private loading?: AbortController;

  /** Tells when an answer of the boot service has arrived. */
  readonly subscribe = this.listeners.subscribe;

  constructor(private readonly options: Options) {
    const { storage } = options;
    const openCopy = (name: 'server' | 'client', tables: Tables) =>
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
    this.stop();
    this.loading = new AbortController();
    const { signal } = this.loading;
    await this.loadFromStorage();
    const { isLoaded } = this;
    const firstAttempt = this.loadFromServer(signal);
    if (!isLoaded) {
      await firstAttempt;
    }
  }

  /** Cancels the boot request and its retries. */
  stop(): void {
    this.loading?.abort();
  }

  get isLoaded(): boolean {
    return Object.keys(this.serverConfig.mainnet).length > 0;
  }

  get<Key extends ConfigKey>(key: Key, isTestnet = false): ConfigValues[Key] {
    const value = this.clientConfig[getChainName({ isTestnet })][key];
    return this.isValue(key, value) ? value : this.server.get(key, isTestnet);
  }

  /** Looks past what was set on this device. */
  readonly server = {
    get: <Key extends ConfigKey>(key: Key, isTestnet = false): ConfigValues[Key] => {
      const value = this.serverConfig[getChainName({ isTestnet })][key];
      return this.isValue(key, value) ? value : this.options.defaultConfig[key];
    },
  };

  /** Sets values for this device; one set to undefined is the boot service's again. */
  async set(values: Table, isTestnet = false): Promise<void> {
    Object.assign(this.clientConfig[getChainName({ isTestnet })], values);
    await this.clientCopy.write(() => this.clientConfig);
  }

  /** Null turns a switch off. In place of a text, list or record it would crash the reader, so it counts as absent. */
  private isValue<Key extends ConfigKey>(
    key: Key,
    value: Table[Key],
  ): value is Table[Key] & ConfigValues[Key] {
    return value === null ? typeof this.options.defaultConfig[key] === 'boolean' : value !== undefined;
  }

  private async loadFromStorage() {
    await Promise.all([this.serverCopy.read(), this.clientCopy.read()]);
  }

  /** Resolves with the first attempt, however it ends. Failed ones are repeated while the app runs on. */
  private loadFromServer(signal: AbortSignal) {
    const { host, params } = this.options.request;
    return new Promise<void>((resolve) => {
      const ask = async () => {
        const { data } = await network.get(host, {
          params: params(),
          timeoutMs: AppConfig.TIMEOUT_MS,
          signal,
        });
        this.saveServerConfig(data);
      };
      backoff(() => ask().finally(resolve), MAX_RETRIES, signal).catch(() => {});
    });
  }

  private saveServerConfig(reply: unknown) {
    if (isRecord(reply)) {
      replaceTables(this.serverConfig, reply);
      this.serverCopy.write(() => this.serverConfig).catch(() => {});
      this.listeners.notify();
    }
  }
}
