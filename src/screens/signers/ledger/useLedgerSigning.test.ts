import Transport from '@ledgerhq/hw-transport';
import { act, renderHook } from '@testing-library/react-native';
import { TonTransport } from '@ton-community/ton-ledger';
import { delay } from '@/utils/timing/delay';
import { useConnectLedger } from './useConnectLedger';
import { useLedgerSigning } from './useLedgerSigning';

jest.mock('@/navigation/useNavigation', () => ({ useNavigation: () => ({ goBack() {} }) }));
jest.mock('@/wallet/vd', () => ({
  vd: {
    wallets: new Map([['wallet', { config: { pubkey: '', ledger: { deviceId: 'id', accountIndex: 0 } } }]]),
  },
}));
jest.mock('./useBluetoothAvailable', () => ({ useBluetoothAvailable: () => true }));
jest.mock('./useConnectLedger');

const USER_TAKES_MS = 5000;

async function startSigning() {
  const transport = new Transport();
  jest.mocked(useConnectLedger).mockReturnValue({ transport, tonTransport: new TonTransport(transport) });
  const request = {
    walletIdentifier: 'wallet',
    sign: async () => {
      await delay(USER_TAKES_MS);
      return 'signature';
    },
    onDone: jest.fn(),
    onClose: jest.fn(),
  };
  const { result, unmount } = await renderHook(() => useLedgerSigning(request));
  return { ...request, sheet: result, unmount };
}

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

beforeEach(() => jest.useFakeTimers());

test('what the device has signed counts, also when the sheet is closed right after', async () => {
  const { sheet, unmount, onDone, onClose } = await startSigning();
  await pass(USER_TAKES_MS);
  expect(sheet.current.currentStep).toBe('all-completed');
  sheet.current.handleAnimate(0, -1);
  await unmount();
  await pass(1500);
  expect(onDone).toHaveBeenCalledWith('signature');
  expect(onClose).not.toHaveBeenCalled();
});

test('what it signs while the sheet is closing is dropped', async () => {
  const { sheet, unmount, onDone, onClose } = await startSigning();
  sheet.current.handleAnimate(0, -1);
  await pass(USER_TAKES_MS);
  await unmount();
  await pass(1500);
  expect(onDone).not.toHaveBeenCalled();
  expect(onClose).toHaveBeenCalledTimes(1);
});
