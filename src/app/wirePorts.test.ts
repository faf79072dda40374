/*
 * Searches the sources as text for exported createPort constants and reports those whose names
 * wirePorts.ts lacks.
 */
import { readdirSync, readFileSync } from 'node:fs';

const read = (file: string) => readFileSync(file, 'utf8');
const listFiles = (folder: string) =>
  readdirSync(folder, { recursive: true }).map((file) => `${folder}/${file}`);

test('every port is listed: one with a fallback would be forgotten in silence', () => {
  const ports = ['src', 'uikit/src']
    .flatMap(listFiles)
    .filter((file) => /\.tsx?$/.test(file))
    .flatMap((file) => read(file).match(/(?<=export const )\w+(?= =\s+createPort\b)/g) ?? []);
  const wiring = read('src/app/wirePorts.ts');
  // Proves that the pattern still matches something: an empty list would pass the next check.
  expect(ports).toContain('unlockPort');
  expect(ports.filter((port) => !wiring.includes(port))).toEqual([]);
});
