import * as v from 'valibot';
import { device } from '@/platform/system/device';
import { APP_NAME } from '@/utils/release';
import { omissible } from '@/utils/requests/omissible';
import { signRawMessage } from '@/wallet/transactions/sign-raw';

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

// From apps, checked where they come in

/** Apps ask for an address and a proof. Each proof is signed by itself, on a Ledger with a tap for each. */
const MAX_ITEMS = 10;

/** Is kept with the connection. An icon may come as data. */
const limitedText = v.pipe(v.string(), v.maxLength(50_000));

export const connectRequest = v.object({
  manifestUrl: v.pipe(v.string(), v.nonEmpty()),
  /** `payload` belongs to the item "ton_proof". */
  items: v.pipe(
    v.array(v.object({ name: limitedText, payload: v.optional(limitedText) })),
    v.minLength(1),
    v.maxLength(MAX_ITEMS),
  ),
});
export type ConnectRequest = v.InferOutput<typeof connectRequest>;

export const appManifest = v.object({ url: limitedText, name: limitedText, iconUrl: limitedText });
export type AppManifest = v.InferOutput<typeof appManifest>;

export const appRequest = v.object({
  /** Echoed unchanged. */
  id: v.union([v.string(), v.number()]),
  method: v.string(),
  params: v.optional(v.array(v.unknown()), []),
});
export type AppRequest = v.InferOutput<typeof appRequest>;

/** The JSON text in the first parameter of "sendTransaction". */
export const sendTransactionParams = v.object({
  valid_until: v.number(),
  messages: v.array(signRawMessage),
  network: omissible(v.unknown()),
  from: omissible(v.string()),
});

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
