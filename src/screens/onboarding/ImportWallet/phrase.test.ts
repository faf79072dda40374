/*
 * Checks that only the number of words makes a phrase whole, whatever blanks stand between or
 * around them.
 */
import { isWholePhrase } from './phrase';

/**
 * `words(2, '\t')` gives "zoo\tzoo".
 */
const words = (count: number, blank = ' ') => Array(count).fill('zoo').join(blank);

test.each([
  ['a trailing line break', `${words(24)}\n`, true],
  ['doubled blanks', ` ${words(24, '  ')}`, true],
  ['tabs and no-break spaces', `${words(12, '\t')}\r\n${words(12, '\u00a0')}`, true],
  ['a missing word', `${words(23)}\n`, false],
  ['a word too many', words(25), false],
])('a phrase with %s', (_, text, isWhole) => expect(isWholePhrase(text)).toBe(isWhole));
