import type { Routes } from '@/utils/routes';
import { checkLedgerSignature } from './checkLedgerSignature';
import { LedgerSigningSheet } from './LedgerSigningSheet';

/** Signs one transfer. */
export function LedgerConfirmModal({ transaction, ...request }: Routes['/ledger-confirm']) {
  return (
    <LedgerSigningSheet
      {...request}
      sign={async (device, path, pubkey) => {
        const signed = await device.signTransaction(path, transaction);
        const body = signed.beginParse();
        const signature = body.loadBuffer(64);
        checkLedgerSignature(body.asCell().hash(), signature, pubkey);
        return signed;
      }}
    />
  );
}
