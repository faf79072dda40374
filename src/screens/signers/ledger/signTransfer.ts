/*
 * Has the device sign a transfer and checks the signature before handing it on.
 */
import type { Cell } from '@ton/core';
import type { TonTransport } from '@ton-community/ton-ledger';
import { t } from '@/i18n/translator';
import { SignerError } from '@/wallet/signer/SignerError';
import type { LedgerTransaction } from '@/wallet/transactions/ledger-transaction';
import { checkLedgerSignature } from './checkLedgerSignature';

/** Resolves with the signed transfer. */
export async function signTransfer(
  device: TonTransport,
  path: number[],
  pubkey: Buffer,
  transaction: LedgerTransaction,
): Promise<Cell> {
  // Only an 'unsafe' payload makes the settings worth reading. If they can't be read, or blind
  // signing is on, the device's own error is thrown.
  const signed = await device.signTransaction(path, transaction).catch(async (error) => {
    const isRead = transaction.payload?.type !== 'unsafe';
    const settings = isRead ? null : await device.getSettings().catch(() => null);
    throw settings?.blindSigningEnabled === false ? new SignerError(t('ledger.blind_signing_off')) : error;
  });
  const body = signed.beginParse();
  // Loading moves the slice past the 64 bytes, so the asCell below holds just the signed body.
  // Hashing before this would include the signature.
  const signature = body.loadBuffer(64);
  checkLedgerSignature(body.asCell().hash(), signature, pubkey);
  return signed;
}
