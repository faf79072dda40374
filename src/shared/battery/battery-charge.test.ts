/*
 * Runs one table of balances through both the battery's state and its count of charges.
 */
import { BatteryState, calculateAvailableNumOfTransactions, getBatteryState } from './battery-charge';

// The counts fit a mean fee of about 0.0055: that balance makes one charge, while 0.0056 starts a
// second and counts 2.
test.each([
  ['1', BatteryState.Full, 182],
  ['0.4', BatteryState.Medium, 73],
  ['0.39999', BatteryState.AlmostEmpty, 73],
  ['0.0056', BatteryState.AlmostEmpty, 2],
  ['0.0055', BatteryState.AlmostEmpty, 1],
  ['0.000000001', BatteryState.AlmostEmpty, 1],
  ['0', BatteryState.Empty, 0],
  ['many', BatteryState.Empty, 0],
  [undefined, BatteryState.Empty, 0],
])('a balance of %s is %s, with %d charges', (balance, state, charges) => {
  expect(getBatteryState(balance)).toBe(state);
  expect(calculateAvailableNumOfTransactions(balance).toNumber()).toBe(charges);
});
