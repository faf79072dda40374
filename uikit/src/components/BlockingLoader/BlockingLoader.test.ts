/*
 * Follows two listeners through repeated calls, one of them leaving before the loader is hidden.
 */
import { BlockingLoaderStore } from './BlockingLoader';

test('the last call decides, and listeners hear of changes only', () => {
  const loader = new BlockingLoaderStore();
  const heard: string[] = [];
  const unsubscribe = loader.subscribe(() => heard.push(`first ${loader.getSnapshot()}`));
  loader.subscribe(() => heard.push(`second ${loader.getSnapshot()}`));
  loader.show();
  // Changes nothing, so neither listener is called again.
  loader.show();
  unsubscribe();
  loader.hide();
  expect(heard).toEqual(['first true', 'second true', 'second false']);
});
