import type { UniformResource } from './uniform-resources';

export enum KeystoneScanState {
  SUCCESS = 0,
  FAILED = 1,
}

export interface KeystoneScan {
  /** Whether this is what the opener waits for; else the scanner begins anew. */
  onScan(resource: UniformResource): KeystoneScanResult | Promise<KeystoneScanResult>;
  /** Called once the scanner has closed. */
  onSuccess(resource: UniformResource): void;
}

interface KeystoneScanResult {
  state: KeystoneScanState;
  errorMessage: string;
}

/** Accepts resources of one type. */
export const expectType =
  (type: string) =>
  (resource: UniformResource): KeystoneScanResult =>
    resource.type === type
      ? { state: KeystoneScanState.SUCCESS, errorMessage: '' }
      : { state: KeystoneScanState.FAILED, errorMessage: 'invalid qrcode type' };
