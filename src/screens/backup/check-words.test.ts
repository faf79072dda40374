/*
 * Feeds fixed random numbers to the draw of check words to pin down its edges.
 */
import { drawCheckWords } from './check-words';

const phrase = [...'abcdefghijklmnopqrstuvwx'];

afterEach(() => jest.restoreAllMocks());

test('the check asks for three distinct words in order, the first and the last included', () => {
  const random = jest.spyOn(Math, 'random');
  // Times 24 and rounded down these give 23, 23, 0, 0 and 12; the repeats are dropped and the rest
  // come out in phrase order.
  for (const value of [0.999, 0.999, 0, 0.01, 0.5]) random.mockReturnValueOnce(value);

  expect(drawCheckWords(phrase)).toEqual([
    { word: 'a', index: 0 },
    { word: 'm', index: 12 },
    { word: 'x', index: 23 },
  ]);
});
