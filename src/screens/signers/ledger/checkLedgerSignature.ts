import { t } from '@/i18n/translator';
import { signVerify } from '@/platform/libraries/ton-crypto';
import { SignerError } from '@/wallet/signer/SignerError';

/** The device's client only checks its own key, which is another one behind another passphrase. */
export function checkLedgerSignature(hash: Buffer, signature: Buffer, pubkey: Buffer): void {
  if (!signVerify(hash, signature, pubkey)) throw new SignerError(t('ledger.another_key'));
}
