/*
 * Checks that the shown version names and the pattern that finds them in wallet names agree, and
 * what unknown versions are shown as.
 */
import { mapContractVersionToName, VERSION_NAME_REGEX, WalletContractVersion } from './contract-version';

test('every version is found again in the names that carry it, and only once', () => {
  for (const version of Object.values(WalletContractVersion)) {
    const name = `Savings ${mapContractVersionToName(version)}`;
    expect(name.replace(VERSION_NAME_REGEX, '').trim()).toBe('Savings');
  }
  // The pattern isn't global: it takes the leftmost name, here v4R2, and leaves W5.
  expect('v4R2 W5'.replace(VERSION_NAME_REGEX, '').trim()).toBe('W5');
});

test.each([
  ['v5Beta', 'W5'],
  ['v5R1', 'v5R1'],
  ['lockup-0.1', 'lockup-0.1'],
  ['v9', 'v4R2'],
])('%s is shown as %s', (version, name) => {
  expect(mapContractVersionToName(version)).toBe(name);
});
