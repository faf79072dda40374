/*
 * Checks what `copyText` puts on the clipboard and which toast follows, with the clipboard call,
 * the toasts and the translator replaced by mocks. `copyText` only makes the handler, so each test
 * calls the result too.
 */
import { clipboard } from '@/platform/system/clipboard';
import { currentWalletPort } from '../ports/current-wallet';
import { copyText } from './copyText';
import { Toast } from './toast';

// The angle brackets show that the default message went through `t`.
jest.mock('@/i18n/translator', () => ({ t: (key: string) => `<${key}>` }));

const setText = jest.spyOn(clipboard, 'setText');
const toasts = {
  show: jest.fn(),
  success: jest.fn(),
  warning: jest.fn(),
  fail: jest.fn(),
  loading: jest.fn(),
  hide: jest.fn(),
  clear: jest.fn(),
};

beforeEach(() => {
  jest.clearAllMocks();
  // Clearing the mocks forgets their calls but not their behaviour, so the rejection that one test
  // sets has to be replaced here.
  setText.mockResolvedValue();
  currentWalletPort.provide(() => null);
  Toast.ref.current = toasts;
});

test.each([
  ['success', null],
  ['success', { isTestnet: false, isWatchOnly: false }],
  ['warning', { isTestnet: true, isWatchOnly: false }],
  ['warning', { isTestnet: false, isWatchOnly: true }],
] as const)('says it as a %s for the wallet %j', async (toast, wallet) => {
  currentWalletPort.provide(() => wallet);
  await copyText(12)();
  expect(setText).toHaveBeenCalledWith('12');
  expect(toasts[toast]).toHaveBeenCalledWith('<copied>');
});

test('says what it is told to say, even nothing', async () => {
  await copyText('UQ', 'Address copied')();
  // An empty message is kept: only null or undefined brings in the default.
  await copyText('UQ', '')();
  expect(toasts.success.mock.calls).toEqual([['Address copied'], ['']]);
});

test("never says that it has copied what the clipboard didn't take", async () => {
  setText.mockRejectedValue(new Error('denied'));
  await copyText('UQ')();
  expect(toasts.success).not.toHaveBeenCalled();
  expect(toasts.fail).toHaveBeenCalledTimes(1);
});

test.each(['', 0, null, undefined])('leaves the clipboard alone for %j', async (nothing) => {
  await copyText(nothing)();
  expect(setText).not.toHaveBeenCalled();
  expect(toasts.success).not.toHaveBeenCalled();
});
