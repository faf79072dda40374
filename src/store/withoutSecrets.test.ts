/*
 * Feeds `withoutSecrets` one value per kind of secret or awkward input and compares the whole JSON
 * copy.
 */
import { withoutSecrets } from './withoutSecrets';

/**
 * Exactly twelve words of three to eight letters, the fewest that `PHRASE` matches: eleven with a
 * separator, then one more.
 */
const words = 'abandon ability able about above absent absorb abstract absurd abuse access accident'.split(
  ' ',
);
const cycle: { self?: object } = {};
cycle.self = cycle;

// A match starts at a letter, so the numbered phrase keeps its "1. ". The huge text is cut to 4000
// characters: "Error: " and 3993 nines.
test.each([
  [
    'a passcode',
    { payload: { pin: '1234', isTestnet: true } },
    { payload: { pin: '[hidden]', isTestnet: true } },
  ],
  ['a named key', { encryptedCommentPrivateKey: 'ab' }, { encryptedCommentPrivateKey: '[hidden]' }],
  ['bytes', [Buffer.alloc(64)], ['[hidden]']],
  ['a list of words', { list: words }, { list: '[hidden]' }],
  ['a phrase in an error', new TypeError(`Bad: ${words.join(' ')}!`), 'TypeError: Bad: [hidden]!'],
  ['a quoted phrase', JSON.stringify(words), '["[hidden]"]'],
  ['a numbered phrase', words.map((word, index) => `${index + 1}. ${word}`).join('\n'), '1. [hidden]'],
  ['a phrase in an address', `/?q=${encodeURIComponent(words.join(' '))}`, '/?q=[hidden]'],
  ['a capitalised phrase', words.join(' ').replace('a', 'A'), '[hidden]'],
  ['a huge text', new Error('9'.repeat(1e6)), 'Error: '.padEnd(4000, '9')],
  ['a big integer', { nano: 5n }, { nano: '5' }],
  ['a cycle', cycle, '[not serializable]'],
  ['nothing', undefined, null],
])('%s', (_, value, expected) => {
  expect(withoutSecrets(value)).toEqual(expected);
});
