/*
 * Subscribes a wallet's address to push notifications, ends the subscription and stores whether
 * there is one. Subscribing needs the permission and a device token before it calls the service.
 * The stored flag changes only after the service has accepted the request, so a failure leaves it
 * as it was and the call can be repeated.
 */
import { i18n } from '@/i18n/translator';
import { device } from '@/platform/system/device';
import { push } from '@/platform/system/push';
import type { KeyValueStorage } from '@/platform/system/storage';
import type { NamedLogger } from '@/utils/errors/logger';
import { Address } from '../address/Address';
import { config } from '../config/config';
import { network } from '../network';
import { Manager } from './Manager';

export interface NotificationsState {
  /**
   * Tells of the last accepted request, not of the permission, which the user can withdraw in the
   * system settings.
   */
  isSubscribed: boolean;
}

/** Registers the wallet's address with the push service. */
export class NotificationsManager extends Manager<NotificationsState> {
  static readonly INITIAL_STATE: NotificationsState = { isSubscribed: false };

  constructor(
    persistPath: string,
    private readonly tonRawAddress: string,
    private readonly wallet: { isLedger: boolean; isKeystone: boolean; isTestnet: boolean },
    storage: KeyValueStorage,
    private readonly logger: Pick<NamedLogger, 'debug'>,
  ) {
    super(NotificationsManager.INITIAL_STATE, { storage, persistPath, document: 'notifications' });
  }

  get isAvailable() {
    // Wallets on a Ledger or Keystone never have notifications, whatever the device supports.
    return push.isAvailable && !this.wallet.isLedger && !this.wallet.isKeystone;
  }

  /** False without the user's permission. Rejects when the request fails. */
  async subscribe(): Promise<boolean> {
    this.logger.debug('NotificationsManager.subscribe call');
    const token = await this.requestUserPermissionAndGetToken();
    if (!token) {
      return false;
    }
    await this.post('/v1/internal/pushes/plain/subscribe', { locale: i18n.locale, token });
    this.state.set({ isSubscribed: true });
    this.logger.debug('NotificationsManager.subscribe done');
    return true;
  }

  /** False when there was no subscription. Rejects when the request fails. */
  async unsubscribe(): Promise<boolean> {
    this.logger.debug('NotificationsManager.unsubscribe call');
    // Spares the service a request for a wallet that was never subscribed.
    if (!this.state.data.isSubscribed) {
      return false;
    }
    await this.post('/unsubscribe');
    this.state.set({ isSubscribed: false });
    this.logger.debug('NotificationsManager.unsubscribe done');
    return true;
  }

  async getIsDenied(): Promise<boolean> {
    // Where notifications aren't available they count as denied; a permission check that fails
    // counts as not denied.
    if (!this.isAvailable) {
      return true;
    }
    return push.permission.get().then(
      (permission) => permission === 'denied',
      () => false,
    );
  }

  async getPermission(): Promise<boolean> {
    return (await push.permission.get()) === 'granted';
  }

  getToken(): Promise<string> {
    return push.getToken();
  }

  async requestUserPermissionAndGetToken(): Promise<string | false> {
    // The user is asked only if the permission isn't granted yet. Unlike in `getIsDenied`, a
    // failed check rejects.
    const isGranted = (await this.getPermission()) || (await push.permission.request()) === 'granted';
    return isGranted && this.getToken();
  }

  private post(path: string, fields?: object) {
    // The service knows testnet wallets, too, by the mainnet form of their address.
    const accounts = [{ address: Address.parse(this.tonRawAddress).toFriendly() }];
    // `fields` is spread first, so it can't replace the device or the accounts. Unsubscribing
    // sends just those two.
    return network.post(config.get('skyvaneIOEndpoint', this.wallet.isTestnet) + path, {
      params: { ...fields, device: device.uniqueId, accounts },
    });
  }
}
