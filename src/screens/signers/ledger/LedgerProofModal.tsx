/*
 * Asks the device for an address proof over the given params and resolves with its signature in
 * base64, inside the same sheet that confirms transfers.
 */
import { t } from '@/i18n/translator';
import type { Routes } from '@/utils/routes';
import { checkLedgerSignature } from './checkLedgerSignature';
import { LedgerSigningSheet } from './LedgerSigningSheet';

const MIN_VERSION = '2.1.0';

/** Proves to an app that the wallet's address is the user's. */
export function LedgerProofModal({ params, ...request }: Routes['/ledger-proof']) {
  return (
    <LedgerSigningSheet
      {...request}
      minRequiredVersion={MIN_VERSION}
      confirmStepTitle={t('ledger.confirm_verify_domain')}
      sign={async (device, path, pubkey) => {
        const { signature, hash } = await device.getAddressProof(path, params);
        // Throws when another key signed, so such a signature never becomes the result.
        checkLedgerSignature(hash, signature, pubkey);
        return signature.toString('base64');
      }}
    />
  );
}
