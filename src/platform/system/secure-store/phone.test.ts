/*
 * Checks the phone's secure store where the packages' behaviour has to be translated or made up
 * for: error texts become codes, iOS asks before a write, and Android's lost writes are noticed.
 * Single calls of the mocked packages are made to fail, and the rest is left to the mocks.
 */
import { authenticateAsync } from 'expo-local-authentication';
import { deleteItemAsync, getItemAsync } from 'expo-secure-store';
import { Platform } from 'react-native';
import { secureStore } from '.';

const passcode = { service: 'VDProtected', requireAuthentication: true };

// Also gives `Platform.OS` back its value after the Android test.
afterEach(() => jest.restoreAllMocks());

// The packages' own texts, on Android and on iOS.
test.each([
  ['Could not Authenticate the user: User canceled the authentication. Cancel', '-127'],
  ['Could not Authenticate the user: Lockout. Too many attempts. Try again later.', '-25293'],
  ['Could not Authenticate the user: No biometrics are currently enrolled', '-25293'],
  ["Calling 'getValueWithKeyAsync' has failed → Caused by: User canceled the operation.", '-127'],
  [
    'Authentication failed. Provided passphrase/PIN is incorrect or there is no user authentication method',
    '-25293',
  ],
  ['I/O error.', 'I/O error.'],
])('"%s" reaches the app as %s', async (text, message) => {
  // The first text matches both patterns of `translateError` and gives -127 only because a
  // cancelled prompt is looked for first.
  jest.mocked(getItemAsync).mockRejectedValueOnce(new Error(text));
  await expect(secureStore.getItem('passcode', passcode)).rejects.toThrow(message);
});

test('on iOS an item is written only after the user was recognised', async () => {
  await secureStore.setItem('passcode', '1234', passcode);
  jest.mocked(authenticateAsync).mockResolvedValueOnce({ success: false, error: 'user_cancel' });
  await expect(secureStore.setItem('passcode', '5678', passcode)).rejects.toThrow('-127');
  expect(await secureStore.getItem('passcode', passcode)).toBe('1234');
});

test('on Android a write that never reached the disk is no success', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  // An item without protection isn't deleted before it is written, so this refusal meets the
  // deletion in `checkWritten`.
  jest.mocked(deleteItemAsync).mockRejectedValueOnce(new Error('Could not delete the item from SecureStore'));
  await expect(secureStore.setItem('vault', 'new')).rejects.toThrow();
});
