/*
 * Chooses, by the wallet's type, a function that turns a cell into a signature. With a key from
 * the vault it signs right after an unlock. The signer app and a Keystone go through an
 * `ExternalRequest`, started before a link or screen opens so that an answer finds it waiting; its
 * `signature` promise is what the caller gets. That request is one for the whole app, so starting
 * it here cancels another wallet's. A Ledger has methods of its own, which ask a sheet and leave
 * the pending request alone.
 */
import { Cell } from '@ton/core';
import type { KeyPair } from '@ton/crypto';
import { t } from '@/i18n/translator';
import { sign } from '@/platform/libraries/ton-crypto';
import { links } from '@/platform/system/links';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import type { Signer } from '../contracts/transfer';
import { type WalletConfig, WalletType } from '../model/wallet-config';
import { navigationPort, openSheetPort, unlockPort } from '../ports';
import { hashProofMessage } from '../proof/ton-proof';
import type { LedgerTransaction } from '../transactions/ledger-transaction';
import { ExternalRequest, hasPendingRequest, setSignerResult } from './external-request';
import { SignerError } from './SignerError';

/**
 * Decides which hash a Keystone's answer is checked against.
 */
export type KeystoneMessageType = 'transaction' | 'ton-proof';

export interface LedgerProofParams {
  domain: string;
  timestamp: number;
  payload: Buffer;
}

interface SheetCallbacks<Result> {
  onDone(result: Result): void;
  onClose(reason?: string): void;
}

/**
 * Opens the sheet during the call itself. Whichever comes first settles the promise, so a sheet
 * may call `onClose` after `onDone` without harm.
 */
function askSheet<Result>(open: (callbacks: SheetCallbacks<Result>) => boolean): Promise<Result> {
  return new Promise((onDone, reject) => {
    const hasOpened = open({ onDone, onClose: (reason) => reject(new CanceledActionError(reason)) });
    // A sheet that didn't open calls neither callback, and the caller would wait forever.
    if (!hasOpened) reject(new SignerError(t('error_occurred')));
  });
}

/** Gets a wallet's signatures from whoever holds its key: the vault, the signer app, a Keystone or a Ledger. */
export class SignerManager {
  constructor(private readonly config: Pick<WalletConfig, 'identifier' | 'type' | 'pubkey' | 'version'>) {}

  /**
   * Nothing is unlocked or shown until the returned function is called. The signers are arrow
   * functions, so they keep their manager when passed around.
   */
  async getSigner(forEstimate = false): Promise<Signer> {
    if (forEstimate) {
      return this.signEstimateMessage;
    }
    switch (this.config.type) {
      case WalletType.SignerDeeplink:
        return this.signWithSignerDeeplink;
      case WalletType.Signer:
        return this.signWithSigner;
      case WalletType.Keystone:
        return this.signWithKeystone;
      case WalletType.Ledger:
        throw new SignerError(t('ledger.operation_not_supported'));
      default:
        // Types without a case of their own end up here, so watch-only wallets have to be turned
        // away before they get a signer.
        this.refuseWatchOnly();
        return this.signWithMnemonic;
    }
  }

  /** Emulation skips the signature check; the chain would refuse this. */
  readonly signEstimateMessage: Signer = async (cell) => sign(cell.hash(), Buffer.alloc(64));

  // The vault

  readonly signWithMnemonic: Signer = async (cell) => sign(cell.hash(), await this.getPrivateKey());

  /**
   * Keeps no key between calls: each one goes through the unlock port, and so does each signature
   * by `signWithMnemonic`.
   */
  async getPrivateKey(): Promise<Buffer> {
    this.refuseWatchOnly();
    const keys = await unlockPort.get()(this.config.identifier);
    return (await keys.getKeyPair()).secretKey;
  }

  /**
   * Returns the phrase, passcode and keys from a single unlock, so a caller that needs several of
   * them doesn't ask the user again.
   */
  async getMnemonic(): Promise<{ mnemonic: string; passcode: string; keyPair: KeyPair }> {
    if (this.config.type !== WalletType.Regular) {
      throw new SignerError('Only regular wallets have mnemonics');
    }
    const keys = await unlockPort.get()(this.config.identifier);
    return { mnemonic: keys.mnemonic, passcode: keys.passcode, keyPair: await keys.getKeyPair() };
  }

  private refuseWatchOnly() {
    if (this.config.type === WalletType.WatchOnly) {
      throw new SignerError(t('watch_only_cannot_sign'));
    }
  }

  // The signer app

  readonly signWithSigner: Signer = async (cell) => {
    const request = ExternalRequest.start(this.config, cell.hash());
    this.showQrCodes(request, cell);
    return request.signature;
  };

  readonly signWithSignerDeeplink: Signer = async (cell) => {
    const request = ExternalRequest.start(this.config, cell.hash());
    // Before the link is opened, or the app's move to the background could be missed and a return
    // without an answer would go unnoticed.
    const stopWatching = request.cancelOnReturn();
    links.open(this.createSignerDeeplink(cell, true)).catch(() => {
      // The signer app isn't on this phone, so leaving ours no longer says anything about the request.
      stopWatching();
      // A newer request may have replaced this one while the link was failing; its screen
      // shouldn't be covered by QR codes nobody waits for.
      if (request.isPending) this.showQrCodes(request, cell);
    });
    return request.signature;
  };

  /**
   * `withReturn` is for the signer app on this phone, which needs a way back. A QR code is scanned
   * by another phone, so it goes without.
   */
  createSignerDeeplink(cell: Cell, withReturn = false): string {
    const { pubkey, version } = this.config;
    const body = cell.toBoc({ idx: false }).toString('hex');
    const link = `sealwick://v1/?pk=${pubkey}&v=${version.toLowerCase()}&body=${body}`;
    return withReturn ? `${link}&return=verdane://publish` : link;
  }

  /**
   * Not tied to this wallet: it answers the app's pending request, whoever started it.
   */
  readonly setSignerResult = setSignerResult;

  /**
   * Also true if this wallet never asked, if its request was cancelled, or while another wallet's
   * is pending.
   */
  get isSignerResolved(): boolean {
    return !hasPendingRequest(this.config.identifier);
  }

  private showQrCodes(request: ExternalRequest, cell: Cell) {
    // The name must be the one navigated to: 2000 ms later it is compared with the current route,
    // and a mismatch fails the request.
    request.expectScreen('/signer-confirm');
    navigationPort.get().navigate('/signer-confirm', {
      walletIdentifier: this.config.identifier,
      deeplink: this.createSignerDeeplink(cell),
      onClose: request.cancel,
    });
  }

  // Keystone

  readonly signWithKeystone: Signer = (cell) =>
    this.signBufferWithKeystone(cell.toBoc({ idx: false }), 'transaction');

  /** The screen hands what it scans to `onDone`, and closes only when that answers true. */
  async signBufferWithKeystone(message: Buffer, messageType: KeystoneMessageType): Promise<Buffer> {
    // A transfer is signed by the hash of its root cell, not of the serialized bytes, so the
    // message is parsed back. Bytes that don't parse throw here, before an earlier request is
    // cancelled.
    const hash = messageType === 'transaction' ? Cell.fromBoc(message)[0].hash() : hashProofMessage(message);
    const request = ExternalRequest.start(this.config, hash);
    request.expectScreen('/keystone-confirm');
    navigationPort.get().navigate('/keystone-confirm', {
      walletIdentifier: this.config.identifier,
      message,
      messageType,
      onDone: request.answer,
      onClose: request.cancel,
    });
    return request.signature;
  }

  // Ledger

  /** Resolves with the signed transfer. `minRequiredVersion` is of the Ledger's TON app. */
  signLedgerTransaction(transaction: LedgerTransaction, minRequiredVersion?: string): Promise<Cell> {
    const walletIdentifier = this.config.identifier;
    return askSheet((callbacks) =>
      openSheetPort.get()('/ledger-confirm', {
        transaction,
        minRequiredVersion,
        walletIdentifier,
        ...callbacks,
      }),
    );
  }

  /** Resolves with the signature in Base64. */
  obtainLedgerProof(params: LedgerProofParams): Promise<string> {
    const walletIdentifier = this.config.identifier;
    return askSheet((callbacks) =>
      openSheetPort.get()('/ledger-proof', { params, walletIdentifier, ...callbacks }),
    );
  }
}
