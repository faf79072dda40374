import { act } from '@testing-library/react-native';
import { beginCell } from '@ton/core';
import { useEffect } from 'react';
import { getCurrentRoute } from '@/navigation/container';
import { goBack } from '@/navigation/helpers';
import { navigation } from '@/navigation/navigation';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import type { Routes } from '@/utils/routes';
import { WalletContractVersion } from '@/wallet/model/contract-version';
import { WalletType } from '@/wallet/model/wallet-config';
import { SignerManager } from '@/wallet/signer/SignerManager';
import { wirePorts } from '../../wirePorts';
import { describeRoutes, renderTestApp } from './test-app';

const signer = new SignerManager({
  identifier: 'wallet',
  type: WalletType.Signer,
  pubkey: '00'.repeat(32),
  version: WalletContractVersion.v4R2,
});

/** As the signers' sheets do. */
function ReportClosing({ onClose }: { onClose?(): void }) {
  // Nothing runs on mount: the effect returns onClose as its cleanup, which React calls when the
  // sheet unmounts.
  useEffect(() => onClose, [onClose]);
  return null;
}

beforeEach(() => {
  wirePorts();
  return renderTestApp(ReportClosing);
});

test("the signer's screen opens even right after a tap has opened another", async () => {
  await act(async () => {
    navigation.navigate('Send');
  });
  let signing: Promise<unknown> | undefined;
  await act(async () => {
    // Kept rather than awaited, because the promise stays pending until the sheet is closed, and
    // awaiting it here would hang.
    signing = signer.signWithSigner(beginCell().endCell());
  });
  // Both navigations count: Send stays in the stack, with the signer's sheet above it.
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances)) Send /signer-confirm');

  const params = getCurrentRoute()?.params as Routes['/signer-confirm'];
  params.onClose();
  await expect(signing).rejects.toThrow(CanceledActionError);
});

test("closing the Ledger's sheet cancels the signing", async () => {
  const onFail = jest.fn();
  // The catch is attached at once, so the later rejection is handled and the mock can show that
  // none came before goBack.
  await act(async () => {
    signer.obtainLedgerProof({ domain: '', timestamp: 0, payload: Buffer.alloc(0) }).catch(onFail);
  });
  expect(onFail).not.toHaveBeenCalled();
  await act(async () => goBack());
  expect(onFail).toHaveBeenCalledWith(expect.any(CanceledActionError));
});
