/*
 * Answers the items of an app's connect request with the account's address, a proof that the user
 * owns it, or an error for a name it doesn't support. The entry points differ in who signs: a
 * secret key at hand, an outside signer that gets the unsigned proof, or a Ledger. They build the
 * address item first, then hand a signing callback to one shared loop. The proof takes address,
 * network and state init from that same item, so the two can't disagree. Restoring a connection
 * skips the loop and the request.
 */
import { sign } from '@ton/crypto';
import { toError } from '@/utils/errors/toError';
import { getDomainFromURL } from '@/utils/links/urls';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { Address } from '@/wallet/address/Address';
import { getStateInit } from '@/wallet/contracts/wallet-contract';
import { createSkyvaneInstance } from '@/wallet/indexer/createSkyvaneInstance';
import { createUnsignedTonProof, hashProofMessage } from '@/wallet/proof/ton-proof';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import {
  type AppManifest,
  Chain,
  type ConnectRequest,
  ErrorCode,
  type FailedItem,
  type ProofClaim,
  type ReplyItem,
  type TonAddressItem,
  type TonProofItem,
} from './protocol';

type LedgerWallet = Pick<Wallet, 'contract' | 'isTestnet'> & {
  signer: Pick<Wallet['signer'], 'obtainLedgerProof'>;
};

/** Never goes to an app: an outside signer signs `messageBuffer` first. */
export interface UnsignedTonProofItem {
  name: 'ton_proof';
  proof: ProofClaim;
  messageBuffer: Buffer;
}

/**
 * The name alone doesn't decide: signed, unsigned and failed proofs share it, and only the
 * unsigned one carries `messageBuffer`.
 */
export const isUnsignedTonProofItem = (
  item: ReplyItem | UnsignedTonProofItem,
): item is UnsignedTonProofItem => item.name === 'ton_proof' && 'messageBuffer' in item;

/**
 * Copies the proof field by field, so that `messageBuffer` stays behind. The signature must have
 * been made over this very item, timestamp included.
 */
export const toSignedTonProofItem = (
  { name, proof }: UnsignedTonProofItem,
  signature: string,
): TonProofItem => ({
  name,
  proof: { timestamp: proof.timestamp, domain: proof.domain, signature, payload: proof.payload },
});

/**
 * The key goes out as hex, so 32 bytes become 64 digits. The address is sent in raw form,
 * whichever form came in.
 */
const createAddressItem = (
  address: string,
  publicKey: Uint8Array,
  walletStateInit: string,
  isTestnet: boolean,
): TonAddressItem => ({
  name: 'ton_addr',
  address: Address.parse(address).toRaw(),
  network: isTestnet ? Chain.Testnet : Chain.Mainnet,
  publicKey: Buffer.from(publicKey).toString('hex'),
  walletStateInit,
});

/** Answers one connect request, item by item, for the wallet that the user chose. */
export class ConnectReplyBuilder {
  constructor(
    readonly request: ConnectRequest,
    readonly manifest: AppManifest,
  ) {}

  /** A restored connection proves nothing anew. */
  static createAutoConnectReplyItems(address: string, publicKey: Uint8Array, walletStateInit: string) {
    // The network is that of the current wallet, not an argument, so the address must belong to
    // that wallet. Without one, mainnet is assumed.
    return [createAddressItem(address, publicKey, walletStateInit, vd.wallet?.isTestnet ?? false)];
  }

  createReplyItems(
    address: string,
    secretKey: Uint8Array,
    publicKey: Uint8Array,
    walletStateInit: string,
    isTestnet: boolean,
  ): Promise<ReplyItem[]> {
    const account = createAddressItem(address, publicKey, walletStateInit, isTestnet);
    return this.answerItems(account, (payload) => this.createTonProofItem(account, secretKey, payload));
  }

  /**
   * Proofs come back unsigned; the caller has them signed and passes them through
   * `toSignedTonProofItem`. Here a proof that can't be built rejects the whole call, while
   * `createReplyItems` turns it into a failed item.
   */
  createReplyItemsWithHardware(
    address: string,
    publicKey: Uint8Array,
    walletStateInit: string,
    isTestnet: boolean,
  ): Promise<(ReplyItem | UnsignedTonProofItem)[]> {
    const account = createAddressItem(address, publicKey, walletStateInit, isTestnet);
    return this.answerItems(account, (payload) => this.createUnsignedTonProofItem(account, payload));
  }

  /** Rejects when the Ledger's sheet is closed, and asks for nothing once `signal` has aborted. */
  createLedgerReplyItems(
    address: string,
    publicKey: Uint8Array,
    wallet: LedgerWallet,
    signal?: AbortSignal,
  ): Promise<ReplyItem[]> {
    const account = createAddressItem(address, publicKey, getStateInit(wallet.contract), wallet.isTestnet);
    return this.answerItems(account, async (payload) => {
      const item = await this.createUnsignedTonProofItem(account, payload);
      // Building the proof takes time, in which the user may have left. This is the last moment
      // before the device is asked.
      if (signal?.aborted) throw new CanceledActionError();
      // The device gets the parts, not `messageBuffer`. Domain and timestamp are read from the
      // item, since the signature is sent along with exactly these values.
      const signature = await wallet.signer.obtainLedgerProof({
        domain: item.proof.domain.value,
        timestamp: item.proof.timestamp,
        payload: Buffer.from(payload),
      });
      return toSignedTonProofItem(item, signature);
    });
  }

  /** One after the other: a device signs one proof at a time. */
  private async answerItems<Proof>(account: TonAddressItem, prove: (payload: string) => Promise<Proof>) {
    const items: (TonAddressItem | Proof | FailedItem)[] = [];
    // Replies keep the order of the request, one for each item. An unsupported name gets an error
    // in its place, so the others are still answered.
    for (const { name, payload = '' } of this.request.items) {
      if (name === 'ton_addr') items.push(account);
      else if (name === 'ton_proof') items.push(await prove(payload));
      else items.push({ name, error: { code: ErrorCode.MethodNotSupported } });
    }
    return items;
  }

  private async createTonProofItem(
    account: TonAddressItem,
    secretKey: Uint8Array,
    payload: string,
  ): Promise<TonProofItem | FailedItem> {
    // A failure becomes an item of its own, so the app still receives the address.
    try {
      const item = await this.createUnsignedTonProofItem(account, payload);
      // What is signed is the hash of the message, not the message. The 64 bytes of the signature
      // become 88 characters of base64.
      const signature = sign(hashProofMessage(item.messageBuffer), Buffer.from(secretKey));
      return toSignedTonProofItem(item, signature.toString('base64'));
    } catch (error) {
      const message = `Wallet internal error: ${toError(error).message}`;
      return { name: 'ton_proof', error: { code: ErrorCode.Unknown, message } };
    }
  }

  private async createUnsignedTonProofItem(
    { address, network, walletStateInit }: TonAddressItem,
    payload: string,
  ): Promise<UnsignedTonProofItem> {
    // The domain comes from the manifest. The same string is hashed into the message and returned
    // as `value`, or the app couldn't verify the proof.
    const domain = getDomainFromURL(this.manifest.url);
    const { proof, messageBuffer } = await createUnsignedTonProof(
      createSkyvaneInstance(network === Chain.Testnet),
      { address, domain, payload, walletStateInit },
    );
    return {
      name: 'ton_proof',
      proof: {
        timestamp: proof.timestamp,
        domain: { lengthBytes: proof.domain.length_bytes, value: domain },
        payload,
      },
      messageBuffer,
    };
  }
}
