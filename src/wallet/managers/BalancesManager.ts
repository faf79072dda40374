import type { KeyValueStorage } from '@/platform/system/storage';
import { asPlainAmount, type PlainAmount, toBN } from '@/utils/amounts/amount';
import { fromNano } from '@/utils/amounts/units';
import { HttpError } from '@/utils/requests/http';
import type { Skyvane } from '../indexer/Skyvane';
import { WalletContractVersion } from '../model/contract-version';
import type { WalletConfig } from '../model/wallet-config';
import { Loader } from './Loader';
import { Manager } from './Manager';

export interface BalancesState {
  isLoading: boolean;
  isReloading: boolean;
  /** Until the first load the amounts are placeholders, not a balance of zero. */
  isLoaded: boolean;
  /** What can be spent. */
  ton: PlainAmount;
  tonLocked: PlainAmount;
  tonRestricted: PlainAmount;
  /** The account's status on the chain: "active", "uninit", "nonexist". Lockup wallets report none. */
  status?: string;
}

const isUnknown = (error: unknown) => error instanceof HttpError && error.status === 404;

type LockupBalances = [spendable: PlainAmount, restricted: PlainAmount, locked: PlainAmount];

const ZERO = asPlainAmount('0');

/** The wallet's Toncoin. */
export class BalancesManager extends Manager<BalancesState> {
  static readonly INITIAL_STATE: BalancesState = {
    isLoading: false,
    isReloading: false,
    isLoaded: false,
    ton: ZERO,
    tonLocked: ZERO,
    tonRestricted: ZERO,
  };

  private readonly loader = new Loader('BalancesManager', this.state, ({ isLoading, isReloading }) => ({
    isLoading,
    isReloading,
  }));

  constructor(
    persistPath: string,
    private readonly tonRawAddress: string,
    private readonly walletConfig: Pick<WalletConfig, 'version'>,
    private readonly skyvane: Pick<Skyvane, 'accounts' | 'blockchain'>,
    storage: KeyValueStorage,
  ) {
    super(BalancesManager.INITIAL_STATE, {
      storage,
      persistPath,
      document: 'balances',
      storedFields: ['ton', 'tonLocked', 'tonRestricted', 'isLoaded'],
      rehydrated: ({ isLoaded, ton, tonLocked, tonRestricted }) => {
        // Earlier releases don't say so, but money can only come from a load.
        const hasMoney = [ton, tonLocked, tonRestricted].some((amount) => amount !== ZERO);
        if (!isLoaded && hasMoney) this.state.set({ isLoaded: true });
      },
    });
  }

  get isLockup() {
    return this.walletConfig.version === WalletContractVersion.LockupV1;
  }

  /** Rejects when the request fails, so that nobody takes the last known balance for a fresh one. */
  async load(): Promise<BalancesState> {
    await this.loader.loadOrThrow(
      () => this.fetchBalances(),
      (balances) => ({ ...balances, isLoaded: true }),
    );
    return this.state.data;
  }

  async reload(): Promise<BalancesState> {
    await this.loader.reload(() => this.load());
    return this.state.data;
  }

  async getLockupBalances(): Promise<LockupBalances> {
    if (!this.isLockup) {
      return [ZERO, ZERO, ZERO];
    }
    try {
      const { decoded } = await this.skyvane.blockchain.execGetMethodForBlockchainAccount({
        accountId: this.tonRawAddress,
        methodName: 'get_balances',
      });
      const { ton_balance: total, total_restricted_value: restricted, total_locked_value: locked } = decoded;
      return [fromNano(toBN(total).minus(restricted).minus(locked)), fromNano(restricted), fromNano(locked)];
    } catch (error) {
      if (isUnknown(error)) return [await this.getUndeployedBalance(), ZERO, ZERO];
      throw error;
    }
  }

  /** Nothing is locked before there is a contract. */
  private async getUndeployedBalance(): Promise<PlainAmount> {
    try {
      return fromNano((await this.skyvane.accounts.getAccount(this.tonRawAddress)).balance);
    } catch (error) {
      if (isUnknown(error)) return ZERO;
      throw error;
    }
  }

  private async fetchBalances(): Promise<Partial<BalancesState>> {
    if (this.isLockup) {
      const [ton, tonRestricted, tonLocked] = await this.getLockupBalances();
      return { ton, tonRestricted, tonLocked };
    }
    const { balance, status } = await this.skyvane.accounts.getAccount(this.tonRawAddress);
    return { ton: fromNano(balance), status };
  }
}
