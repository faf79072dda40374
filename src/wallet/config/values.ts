import { asPlainAmount } from '@/utils/amounts/amount';
import { endpoints, SWAP_REFERRAL_ADDRESS } from '@/utils/release';
import { WalletContractVersion } from '../model/contract-version';

/** What holds on both networks until the boot service or the device says otherwise. */
export const defaultConfig = {
  ...endpoints,

  enabled_iaps: ['small', 'medium', 'large'],
  /** TON that one battery charge stands for. */
  batteryMeanFees: asPlainAmount('0.0055'),
  /** TON held back from the first recharge, and the smallest recharge. */
  batteryReservedAmount: asPlainAmount('0.3'),
  batteryMaxInputAmount: asPlainAmount('3'),
  batteryMeanPrice_swap: asPlainAmount('0.22'),
  batteryMeanPrice_jetton: asPlainAmount('0.06'),
  batteryMeanPrice_nft: asPlainAmount('0.03'),
  battery_beta: true,
  disable_battery: false,
  disable_battery_send: false,
  disable_battery_iap_module: false,
  disable_battery_promo_module: true,
  disable_battery_crypto_recharge_module: false,
  gasless_enabled: true,

  flags: {} as Partial<Record<string, boolean>>,
  /** Whoever sends less TON than this may be reported for spam. */
  reportAmount: asPlainAmount('0.03'),
  disable_signer: true,
  disable_show_unverified_token: false,
  disable_tonstakers: false,
  disable_holders_cards: true,
  exclude_jetton_chart_periods: true,
  devmode_enabled: false,
  default_wallet_version: WalletContractVersion.v4R2,
  /** SHA-256, in hex, of multi-account phrases of the desktop edition: the import refuses them. */
  keychain_phrase_hashes: [] as string[],
  enable_jusdt_migration: true,
  v5_beta: true,

  usdt_jetton_master: '0:b113a994b5024a16719f69139328eb759596c38a25f59028b146fecdc3621dfe',
  /** On Tron. */
  usdt_trc20_contract: 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t',
  jusdt_jetton_master: '0:729c13b6df2c07cbf0a06ab63d34af454f3d320ec1bcd8fb5c6d24d0806a17c2',
  notcoin_jetton_master: '0:2f956143c461769579baef2e32cc2d7bc18283f40d20bb03e432cd603ac33ffc',
  notcoin_nft_collection: '0:e6923eb901bfe6d1a65a5bc2292b0e2462a220213c3f1d1b2d60491543a34860',
  swaps_referral_address: SWAP_REFERRAL_ADDRESS,
};

/** What only the boot service or the device can give. */
interface GivenValues {
  /** Opens the indexer's REST API and its websocket. */
  skyvaneV2Key: string;
  /** Opens the indexer's internal endpoints. */
  skyvaneKey: string;
  tonEndpointAPIKey: string;
  aptabaseAppKey: string;
  aptabaseEndpoint: string;
  cachedMediaEndpoint: string;
  cachedMediaKey: string;
  cachedMediaSalt: string;
  /** Signs purchase addresses. */
  mercuryoSecret: string;
  stonfiUrl: string;
  exchangePostUrl: string;
  directSupportUrl: string;
  signer_about_url: string;
  stakingInfoUrl: string;
  /** Milliseconds between two pages of the featured apps. */
  featured_play_interval: number;
  notcoin_burn: boolean;
  notcoin_burn_addresses: string[];
  /** In seconds since 1970. */
  notcoin_burn_date: number;
}

export type ConfigValues = typeof defaultConfig & Partial<GivenValues>;
export type ConfigKey = keyof ConfigValues;
