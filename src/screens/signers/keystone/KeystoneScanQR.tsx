/*
 * Makes the Keystone scanner a route that takes its opener's callbacks.
 */
import type { Routes } from '@/utils/routes';
import { KeystoneScanner } from './KeystoneScanner';

export function KeystoneScanQR({ onScan, onSuccess }: Routes['KeystoneScanQR']) {
  return <KeystoneScanner onScan={onScan} onSuccess={onSuccess} />;
}
