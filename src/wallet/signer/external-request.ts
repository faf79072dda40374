import { t } from '@/i18n/translator';
import { signVerify } from '@/platform/libraries/ton-crypto';
import { appState } from '@/platform/system/app-state';
import { device } from '@/platform/system/device';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { delay } from '@/utils/timing/delay';
import type { WalletConfig } from '../model/wallet-config';
import { navigationPort } from '../ports';
import { SignerError } from './SignerError';

const SCREEN_TIMEOUT_MS = 2000;
/** For the signer app's link to arrive after the user is back. */
const RETURN_TIMEOUT_MS = 3000;
/** Android hands over the link before the app is in the foreground again. */
const ANDROID_DELAY_MS = 1000;

/** One for the whole app: an answer's link doesn't say which wallet it is for. */
let pending: ExternalRequest | null = null;

/** The wait for a signature from the signer app or a Keystone. A new request cancels the one before. */
export class ExternalRequest {
  readonly signature: Promise<Buffer>;
  private resolve: (signature: Buffer) => void = () => {};
  private reject: (error: Error) => void = () => {};

  private constructor(
    readonly wallet: Pick<WalletConfig, 'identifier' | 'pubkey'>,
    private readonly hash: Buffer,
  ) {
    this.signature = new Promise((resolve, reject) => {
      this.resolve = resolve;
      this.reject = reject;
    });
  }

  static start(wallet: ExternalRequest['wallet'], hash: Buffer): ExternalRequest {
    pending?.cancel();
    pending = new ExternalRequest(wallet, hash);
    return pending;
  }

  get isPending(): boolean {
    return pending === this;
  }

  /** Whether it is this wallet's signature of this very request. */
  private verify(signatureHex: string): boolean {
    return (
      /^[\da-f]{128}$/i.test(signatureHex) &&
      signVerify(this.hash, Buffer.from(signatureHex, 'hex'), Buffer.from(this.wallet.pubkey, 'hex'))
    );
  }

  /** False for a wrong answer, after which the request goes on waiting. */
  readonly answer = (signatureHex: string): boolean => {
    if (!this.isPending || !this.verify(signatureHex)) {
      return false;
    }
    pending = null;
    this.resolve(Buffer.from(signatureHex, 'hex'));
    return true;
  };

  readonly cancel = (): void => this.fail(new CanceledActionError());

  /** Fails unless the screen, whose closing would end the request, has opened. */
  expectScreen(name: string): void {
    const timer = setTimeout(() => {
      if (navigationPort.get().getCurrentRouteName() !== name)
        this.fail(new SignerError(t('error_occurred')));
    }, SCREEN_TIMEOUT_MS);
    this.whenSettled(() => clearTimeout(timer));
  }

  /** Cancels when the user comes back from another app without an answer. Returns what stops the watch. */
  cancelOnReturn(): () => void {
    let wasAway = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    // iOS passes through "inactive" on the way back.
    const unsubscribe = appState.subscribe((state) => {
      if (state === 'background') wasAway = true;
      else if (state === 'active' && wasAway) timer ??= setTimeout(this.cancel, RETURN_TIMEOUT_MS);
    });
    const stop = () => {
      unsubscribe();
      clearTimeout(timer);
    };
    this.whenSettled(stop);
    return stop;
  }

  private fail(error: Error) {
    if (this.isPending) {
      pending = null;
      this.reject(error);
    }
  }

  private whenSettled(cleanUp: () => void) {
    this.signature.then(cleanUp, cleanUp);
  }
}

export const hasPendingRequest = (walletIdentifier: string) =>
  pending?.wallet.identifier === walletIdentifier;

/**
 * Takes the signer app's answer, from its link or its QR code, for whichever wallet asked. False if it doesn't
 * count: a scanner should go on then.
 */
export async function setSignerResult(signatureHex: string): Promise<boolean> {
  if (device.os === 'android') {
    await delay(ANDROID_DELAY_MS);
  }
  const isAccepted = pending?.answer(signatureHex) ?? false;
  const navigation = navigationPort.get();
  if (!pending && navigation.getCurrentRouteName() === '/signer-confirm') {
    navigation.goBack();
  }
  return isAccepted;
}
