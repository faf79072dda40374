import { type Address, Cell, type Slice, toNano } from '@ton/core';
import { t } from '@/i18n/translator';
import { asNanoAmount } from '@/utils/amounts/amount';
import { type ActionContent, ActionType } from '@/wallet/activity/types';
import { tonAddress } from '@/wallet/address/tonAddress';
import { cellFromBase64 } from '@/wallet/contracts/cellFromBase64';
import { OpCodes } from '@/wallet/contracts/OpCodes';
import type { AccountReference, JettonPreview } from '@/wallet/indexer/replies/fields';
import { JettonVerificationType } from '@/wallet/indexer/words';
import type { JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';
import type { Wallet } from '@/wallet/Wallet';

/** What the wallet knows of its own, to read the cells by. Addresses are raw. */
export interface OwnAssets {
  owner: string;
  jettons: readonly JettonBalanceModel[];
  nfts: Readonly<Record<string, unknown>>;
  /** The battery's account for excess, which credits the wallet that it comes from. */
  excessesAccount?: string;
  /** The battery's account for payments. */
  batteryAccount?: string;
}

const toRaw = (address?: string) => address && tonAddress(address).toRawString();

export const getOwnAssets = ({ address, jettons, nfts, battery }: Wallet): OwnAssets => ({
  owner: address.ton.raw,
  jettons: jettons.state.data.jettonBalances,
  nfts: nfts.state.data.accountNfts,
  excessesAccount: toRaw(battery.excessesAccount),
  batteryAccount: toRaw(battery.fundReceiver),
});

type SentContent = ActionContent<
  ActionType.TonTransfer | ActionType.JettonTransfer | ActionType.JettonBurn | ActionType.NftItemTransfer
>;

/** By its contract's address. */
interface OwnAsset {
  address: string;
  /** Absent for an NFT. */
  jetton?: JettonBalanceModel;
  /** The order is known to change no more than a domain's records. */
  isDomainChange: boolean;
}

/** What the cells of one message have the wallet send. */
export interface SignedMessage {
  content: SentContent;
  /** Where the message goes, which is the token's or NFT's own contract. */
  contract: AccountReference;
  /** The token, if it is one of the wallet's. */
  held?: JettonBalanceModel;
  /** Nanotons beside a token or an NFT. */
  attached: bigint;
  /** `attached` only pays for gas, and the rest of it comes back. */
  returns: boolean;
  /** The body is for the contract to read. */
  isCall: boolean;
  /** The wallet's token or NFT whose contract is called: it may do anything with it. */
  exposed?: OwnAsset;
  deploys: boolean;
}

const COMMENT_OP = 0;

/** Enough to notify the new owner; whoever gets more is being paid. */
const MAX_NOTICE = toNano('0.01');

const toAccount = (address: Address) => ({ address: address.toRawString(), is_scam: false, is_wallet: true });

const isEmpty = (body: Slice) => body.remainingBits === 0 && body.remainingRefs === 0;

/** Undefined for what isn't there, or isn't as the standard has it. */
function attempt<Value>(read: () => Value): Value | undefined {
  try {
    return read();
  } catch {
    return undefined;
  }
}

/** Undefined for any other body. */
const readComment = (body: Slice) =>
  attempt(() => (body.loadUint(32) === COMMENT_OP ? body.loadStringTail() : undefined));

function returnsExcess({ owner, excessesAccount }: OwnAssets, body: Slice) {
  const receiver = attempt(() => body.loadAddress().toRawString());
  return receiver !== undefined && (receiver === owner || receiver === excessesAccount);
}

/** The end of a jetton or NFT transfer. The asset moves whatever stands here, so none of it needs to be sound. */
function readTail(own: OwnAssets, body: Slice) {
  const isReturned = returnsExcess(own, body);
  const forwarded = attempt(() => {
    body.loadMaybeRef(); // The custom payload.
    return body.loadCoins();
  });
  const comment = attempt(() => {
    const isInRef = body.remainingBits > 0 && body.loadBit();
    return readComment(isInRef ? body.loadRef().beginParse(true) : body);
  });
  return { comment, returns: isReturned && forwarded !== undefined && forwarded <= MAX_NOTICE };
}

const findJetton = ({ jettons }: OwnAssets, contract: string) =>
  jettons.find(({ walletAddress }) => walletAddress === contract);

function findExposed(own: OwnAssets, contract: string, body: Slice): OwnAsset | undefined {
  const jetton = findJetton(own, contract);
  const isDomainChange = !jetton && attempt(() => body.loadUint(32)) === OpCodes.CHANGE_DNS_RECORD;
  return jetton || contract in own.nfts ? { address: contract, jetton, isDomainChange } : undefined;
}

function describeJetton(held: JettonBalanceModel | undefined): JettonPreview {
  if (held) return { ...held.metadata, verification: held.verification };
  // Its decimals are unknown, so the amount stands in smallest units.
  const symbol = t('sign_raw.unknown_token_units');
  return { address: '', name: '', symbol, decimals: 0, verification: JettonVerificationType.None };
}

/** Null for a body that moves no token and no NFT. */
function readAssetOrder(own: OwnAssets, contract: string, body: Slice) {
  const sender = { address: own.owner };
  const op = attempt(() => body.loadUint(32));
  if (!attempt(() => body.skip(64))) return null;

  if (op === OpCodes.NFT_TRANSFER) {
    const recipient = attempt(() => toAccount(body.loadAddress()));
    const { comment, returns } = readTail(own, body);
    const content: SentContent = {
      type: ActionType.NftItemTransfer,
      payload: { sender, recipient, comment, nft: contract },
    };
    return { content, returns: returns && contract in own.nfts };
  }
  if (op !== OpCodes.JETTON_TRANSFER && op !== OpCodes.JETTON_BURN) return null;

  const held = findJetton(own, contract);
  const coins = attempt(() => body.loadCoins());
  if (coins === undefined) return null;
  const moved = { sender, amount: asNanoAmount(coins), jetton: describeJetton(held) };
  // A burn tells where its excess goes as a transfer does, and forwards nothing.
  if (op === OpCodes.JETTON_BURN) {
    const content: SentContent = { type: ActionType.JettonBurn, payload: moved };
    return { content, held, returns: held !== undefined && returnsExcess(own, body) };
  }
  const recipient = attempt(() => toAccount(body.loadAddress()));
  const { comment, returns } = readTail(own, body);
  const content: SentContent = { type: ActionType.JettonTransfer, payload: { ...moved, recipient, comment } };
  return { content, held, returns: returns && held !== undefined };
}

/** Reads the cells, and nothing that a service says of them. */
export function readMessage(
  own: OwnAssets,
  { address, amount, payload, stateInit }: SignRawMessage,
): SignedMessage {
  const destination = tonAddress(address);
  const body = (payload ? cellFromBase64(payload) : Cell.EMPTY).beginParse(true);
  const comment = readComment(body.clone());
  const isCall = comment === undefined && !isEmpty(body);
  const contract = { ...toAccount(destination), is_wallet: !isCall };
  const rest = { contract, deploys: Boolean(stateInit) };

  const order = isCall && readAssetOrder(own, contract.address, body.clone());
  if (order) return { ...rest, ...order, attached: BigInt(amount), isCall: false };
  const content: SentContent = {
    type: ActionType.TonTransfer,
    payload: { sender: { address: own.owner }, recipient: contract, amount, comment },
  };
  const exposed = isCall ? findExposed(own, contract.address, body) : undefined;
  return { ...rest, content, isCall, exposed, attached: 0n, returns: false };
}
