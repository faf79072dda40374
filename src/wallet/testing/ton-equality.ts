import { expect } from '@jest/globals';
import { Address, Cell } from '@ton/core';

// Imported by tests: addresses and cells carry functions of their own, so that no two would ever be equal.
expect.addEqualityTesters([
  (one, other) => {
    if (one instanceof Address && other instanceof Address) return one.equals(other);
    if (one instanceof Cell && other instanceof Cell) return one.equals(other);
    return undefined;
  },
]);
