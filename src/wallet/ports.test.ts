/*
 * Shows that a provided port hands out its implementation, while one left unprovided throws its
 * own name.
 */
import { getEnginePort, provideEnginePorts } from './ports';

test('a port that nobody answers says so instead of doing nothing', () => {
  provideEnginePorts({ openSheet: jest.fn() });
  getEnginePort('openSheet')('/ledger-confirm');
  expect(() => getEnginePort('unlock')).toThrow('"unlock"');
});
