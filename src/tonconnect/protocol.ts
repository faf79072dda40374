import { device } from '@/platform/device';
import { APP_NAME } from '@/utils/release';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';

// The records of TON Connect 2. Their fields are named by the protocol.

export const CURRENT_PROTOCOL_VERSION = 2;
export const MIN_PROTOCOL_VERSION = 2;

export enum Chain {
  Mainnet = '-239',
  Testnet = '-3',
}

/** The same numbers serve connect errors and request errors. */
export enum ErrorCode {
  Unknown = 0,
  BadRequest = 1,
  ManifestNotFound = 2,
  ManifestContent = 3,
  UnknownApp = 100,
  UserRejects = 300,
  MethodNotSupported = 400,
}

// From apps

export interface ConnectItem {
  name: string;
  /** Of a "ton_proof" item. */
  payload?: string;
}

export interface ConnectRequest {
  manifestUrl: string;
  items: ConnectItem[];
}

export interface AppManifest {
  url: string;
  name: string;
  iconUrl: string;
}

export interface AppRequest {
  /** Echoed unchanged. */
  id: string | number;
  method: string;
  params: unknown[];
}

/** The JSON text in the first parameter of "sendTransaction". */
export interface SendTransactionParams {
  valid_until: number;
  messages: SignRawMessage[];
  network?: string;
  from?: string;
}

// To apps

export interface TonAddressItem {
  name: 'ton_addr';
  /** Raw. */
  address: string;
  network: Chain;
  publicKey: string;
  walletStateInit: string;
}

export interface ProofClaim {
  timestamp: number;
  domain: { lengthBytes: number; value: string };
  payload: string;
}

export interface TonProofItem {
  name: 'ton_proof';
  proof: ProofClaim & { signature: string };
}

export interface FailedItem {
  name: string;
  error: { code: ErrorCode; message?: string };
}

export type ReplyItem = TonAddressItem | TonProofItem | FailedItem;

function getPlatform() {
  if (device.os !== 'ios') return device.os;
  return device.isTablet ? 'ipad' : 'iphone';
}

export const tonConnectDeviceInfo = (maxMessages: number) => ({
  platform: getPlatform(),
  appName: APP_NAME,
  appVersion: device.appVersion,
  maxProtocolVersion: CURRENT_PROTOCOL_VERSION,
  // Older apps look for the plain text.
  features: ['SendTransaction', { name: 'SendTransaction', maxMessages }],
});
