import { Logger } from './logger';

const circular: Record<string, unknown> = {};
circular.self = circular;

test.each([
  [new TypeError('offline'), 'Error: offline'],
  [undefined, null],
  [0, null],
  ['', null],
  ['offline', '"offline"'],
  [{ code: 5 }, '{"code":5}'],
  [circular, 'Unknown'],
  [() => {}, 'Unknown'],
])('the message of %p is %j', (error, message) => {
  expect(Logger.getErrorMessage(error)).toBe(message);
});
