/*
 * Runs the MainActivity edit on the template inside the installed Expo package, so a template that
 * no longer fits fails here and not in a prebuild.
 */
import { execFileSync } from 'node:child_process';
import { dropOldIntents } from './old-intents';

/** What a prebuild starts from. */
const template = execFileSync(
  'tar',
  [
    '-xzOf',
    require.resolve('expo/template.tgz'),
    'package/android/app/src/main/java/com/helloworld/MainActivity.kt',
  ],
  { encoding: 'utf8' },
);

test("Expo's MainActivity forgets an old intent before React Native can read it", () => {
  const source = dropOldIntents(template);
  // Index 1 is the text between `fun onCreate` and the `super.onCreate` call, where the intent
  // must be replaced to count.
  const [, beforeStart] = source.split(/fun onCreate|super\.onCreate/);
  expect(beforeStart).toContain('intent = Intent(Intent.ACTION_MAIN)');
  expect(source).toContain('setIntent(intent)');
  expect(dropOldIntents(source)).toBe(source);
});

test.each([
  ['super.onCreate(null)', 'super.onCreate(savedInstanceState)'],
  ['class MainActivity : ReactActivity()', 'class MainActivity : OtherActivity()'],
])('a template without "%s" fails the build', (line, other) => {
  expect(() => dropOldIntents(template.replace(line, other))).toThrow('Failed to match');
});
