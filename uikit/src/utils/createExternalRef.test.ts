/*
 * Follows an external ref through its life: no target, a target, and none again.
 */
import { createExternalRef } from './createExternalRef';

test('calls are lost until there is a target, then reach it', () => {
  const counter = createExternalRef<{ count: number; add(): void }>();
  expect(() => counter.add()).not.toThrow();

  const target = {
    count: 0,
    add() {
      this.count += 1;
    },
  };
  counter.ref.current = target;
  // Taken off the object, `add` still works because the proxy binds it to the target.
  const { add } = counter;
  add();
  expect(counter.count).toBe(1);

  counter.ref.current = null;
  counter.add();
  expect(target.count).toBe(1);
});
