import { type Address, Cell, type Slice } from '@ton/core';
import { t } from '@/i18n/translator';
import { findJettonByWallet } from '@/shared/sign-raw/rebuildMessagesWithCustomPayload';
import { asNanoAmount } from '@/utils/amounts/amount';
import { type ActionContent, ActionType } from '@/wallet/activity/types';
import { tonAddress } from '@/wallet/address/tonAddress';
import { OpCodes } from '@/wallet/contracts/OpCodes';
import type { JettonPreview } from '@/wallet/indexer/replies/fields';
import { JettonVerificationType } from '@/wallet/indexer/words';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';
import type { Wallet } from '@/wallet/Wallet';

const COMMENT_OP = 0;

const toAccount = (address: Address) => ({ address: address.toRawString(), is_scam: false, is_wallet: true });

const isEmpty = (body: Slice) => body.remainingBits === 0 && body.remainingRefs === 0;

/** Undefined for any other body. */
function readComment(body: Slice) {
  try {
    return body.loadUint(32) === COMMENT_OP ? body.loadStringTail() : undefined;
  } catch {
    return undefined;
  }
}

/** The rest of a jetton or NFT transfer, which both lay out alike. */
function readForward(body: Slice) {
  const recipient = toAccount(body.loadAddress());
  body.loadAddressAny(); // Receives the excess.
  body.loadMaybeRef(); // The custom payload.
  body.loadCoins(); // The forward amount.
  const isInRef = body.remainingBits > 0 && body.loadBit();
  return { recipient, comment: readComment(isInRef ? body.loadRef().beginParse(true) : body) };
}

function describeJetton(wallet: Wallet, jettonWallet: string): JettonPreview {
  const held = findJettonByWallet(wallet, jettonWallet);
  if (held) return { ...held.metadata, verification: held.verification };
  // Its decimals are unknown, so the amount stands in smallest units.
  const symbol = t('sign_raw.unknown_token_units');
  return { address: '', name: '', symbol, decimals: 0, verification: JettonVerificationType.None };
}

function readTokenTransfer(wallet: Wallet, destination: Address, body: Slice): ActionContent | null {
  const sender = toAccount(wallet.contract.address);
  try {
    const op = body.loadUint(32);
    body.skip(64);
    if (op === OpCodes.JETTON_TRANSFER) {
      const amount = asNanoAmount(body.loadCoins());
      const jetton = describeJetton(wallet, destination.toRawString());
      return { type: ActionType.JettonTransfer, payload: { sender, amount, jetton, ...readForward(body) } };
    }
    if (op === OpCodes.NFT_TRANSFER) {
      const nft = destination.toRawString();
      return { type: ActionType.NftItemTransfer, payload: { sender, nft, ...readForward(body) } };
    }
    return null;
  } catch {
    return null;
  }
}

/** What a message's own cells say: its main row, then that of the TON beside a token or an NFT. */
export function readMessage(wallet: Wallet, { address, amount, payload }: SignRawMessage): ActionContent[] {
  const destination = tonAddress(address);
  const body = (payload ? Cell.fromBase64(payload) : Cell.EMPTY).beginParse(true);

  const comment = readComment(body.clone());
  if (isEmpty(body) || comment !== undefined) {
    const parties = { sender: toAccount(wallet.contract.address), recipient: toAccount(destination) };
    return [{ type: ActionType.TonTransfer, payload: { ...parties, amount, comment } }];
  }

  // The attached TON gets its row beside a token's too: else a token transfer could hide any amount of it.
  const call: ActionContent = {
    type: ActionType.SmartContractExec,
    payload: { contract: { address: destination.toRawString() }, ton_attached: amount, operation: '' },
  };
  const transfer = readTokenTransfer(wallet, destination, body);
  return transfer ? [transfer, call] : [call];
}
