/*
 * Checks that event ids go on rising when a new service reads the counter that an earlier one
 * stored.
 */
import { storage } from '@/platform/system/storage';
import { EventIdService, TCEventID } from './TCEventID';

async function restart() {
  // Lets the previous service finish its pending write before the new one reads.
  await new Promise((resolve) => setTimeout(resolve));
  const service = new EventIdService();
  await service.loaded;
  return service;
}

beforeEach(() => storage.removeItem(TCEventID.eventIdStoreKey));

test('ids start at 1 and keep rising across restarts', async () => {
  const first = await restart();
  expect([first.getId(), first.getId()]).toEqual([1, 2]);
  expect((await restart()).getId()).toBe(3);
});

test("an id taken before the counter is read doesn't set the counter back", async () => {
  await storage.setItem(TCEventID.eventIdStoreKey, '40');
  // This takes 1 at once; the load then adds 40, and 41 is stored. The next service therefore
  // gives 42.
  new EventIdService().getId();
  expect((await restart()).getId()).toBe(42);
});
