/*
 * Checks the conversion of hex colours to "rgba(…)" and the change of opacity, including input
 * that is rejected and input that is returned untouched.
 */
import { changeAlphaValue, convertHexToRGBA } from './colors';

test.each([
  ['#fff', undefined, 'rgba(255,255,255,1)'],
  ['#0088CC', 0.5, 'rgba(0,136,204,0.5)'],
  ['#a1c', 0, 'rgba(170,17,204,0)'],
])('%s at opacity %s', (hex, alpha, expected) => {
  expect(convertHexToRGBA(hex, alpha)).toBe(expected);
});

test.each(['#ff', 'fff', '#12345g', '#fff\n', ''])('%j is no hex colour', (text) => {
  expect(() => convertHexToRGBA(text)).toThrow('Bad Hex');
});

// A hex colour has no commas to match, so it comes back unchanged.
test('another opacity', () => {
  expect(changeAlphaValue('rgba(0,136,204,1)', 0.5)).toBe('rgba(0,136,204, 0.5)');
  expect(changeAlphaValue('#0088CC', 0.5)).toBe('#0088CC');
});
