/*
 * Holds the route tree built from the features against the tables of names, and checks that a
 * faulty feature makes the building throw.
 */
import type { Feature } from '@/navigation/feature';
import { createRouteTree } from '@/navigation/route-tree';
import * as tables from '@/navigation/routes/names';
import { features } from '../../features';

test('every name of the tables leads somewhere', () => {
  const { parents, pages, sheets } = createRouteTree(features);
  const names = Object.values(tables).flatMap((table) => Object.values(table));
  const unlisted = names.filter((name) => ![parents, pages, sheets].some((table) => table.has(name)));
  // The list is exact: a new name without a route fails the test, and so does a route for one of
  // these two.
  expect(unlisted).toEqual(['MainStack', 'ModalContainer']);
});

const entry = { component: () => null };

// Each row is added to the real features, which list Send already and not as a stack.
test.each<[Feature, string]>([
  [{ pages: { Send: entry } }, 'Two features list "Send".'],
  [{ screens: { Send: { Staking: entry } } }, 'Screens are listed in "Send", which is no stack.'],
])('a faulty list stops the start: %j', (feature, message) => {
  expect(() => createRouteTree([...features, feature])).toThrow(message);
});
