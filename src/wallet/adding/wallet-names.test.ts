/*
 * Checks how names for new, Ledger and copied wallets are numbered or suffixed, given the names
 * already taken.
 */
import { WalletContractVersion } from '../model/contract-version';
import { getCopyName, getLedgerWalletNames, getNewWalletName } from './wallet-names';

// The number may stand inside a name: "My Wallet 5 v4R2" counts as 5, so 6 follows. "Savings" has
// none, which gives 2.
test.each([
  [[], 'Wallet'],
  [['Savings'], 'Wallet 2'],
  [['Wallet 2', 'My Wallet 5 v4R2'], 'Wallet 6'],
])('after %j comes %s', (taken, name) => {
  expect(getNewWalletName(taken)).toBe(name);
});

// Model names are matched literally: an unescaped "(" would break the pattern, and the dot in
// "N.no" would match "Nano 4".
test.each([
  ['Nano X', 1, [], ['Nano X']],
  ['Nano X', 1, ['Nano X'], ['Nano X 2']],
  ['Nano X', 3, [], ['Nano X 1', 'Nano X 2', 'Nano X 3']],
  ['Nano S+ (', 1, ['Nano S+ ( 4'], ['Nano S+ ( 5']],
  ['N.no', 1, ['Nano 4'], ['N.no']],
])('%s, %i accounts, beside %j', (model, count, taken, names) => {
  expect(getLedgerWalletNames(model, count, taken)).toEqual(names);
});

// Only suffixes of the form v4R2 are removed, so "W5" stays.
test.each([
  ['Wallet v4R2', WalletContractVersion.v5R1, 'Wallet'],
  ['Wallet W5', WalletContractVersion.v4R2, 'Wallet W5 v4R2'],
])('the copy of %s for %s is %s', (name, version, copyName) => {
  expect(getCopyName(name, version)).toBe(copyName);
});
