/*
 * Gives the signing sheet signTransfer as its work, bound to this transaction; the sheet supplies
 * device, path and key.
 */
import type { Routes } from '@/utils/routes';
import { LedgerSigningSheet } from './LedgerSigningSheet';
import { signTransfer } from './signTransfer';

/** Signs one transfer. */
export function LedgerConfirmModal({ transaction, ...request }: Routes['/ledger-confirm']) {
  return (
    <LedgerSigningSheet
      {...request}
      sign={(device, path, pubkey) => signTransfer(device, path, pubkey, transaction)}
    />
  );
}
