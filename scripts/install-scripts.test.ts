import { packages } from '../package-lock.json';

/** Packages that would like to run a script while they are installed, and do without: npm is told to run none. */
const doWithout = [
  // Only checks that its binary, a package of its own, is there.
  'node_modules/esbuild',
];

test('no new package counts on a script that is never run', () => {
  const wanting = Object.entries(packages).filter(([, entry]) => 'hasInstallScript' in entry);
  expect(wanting.map(([path]) => path)).toEqual(doWithout);
});
