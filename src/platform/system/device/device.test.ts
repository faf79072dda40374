/*
 * Checks that the separators stay as they were at load: the mocked locale turns to "," and each
 * registered listener hears "active", yet the device still answers "." and ",".
 */
import { getLocales, type Locale } from 'expo-localization';
import { AppState } from 'react-native';
import { device } from '.';

test('a typed "1.5" stays 1.5 when the user comes back from another region', () => {
  expect(device.decimalSeparator).toBe('.');
  jest.mocked(getLocales).mockReturnValue([{ decimalSeparator: ',', digitGroupingSeparator: '.' } as Locale]);
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener('active');
  expect([device.decimalSeparator, device.groupingSeparator]).toEqual(['.', ',']);
});
