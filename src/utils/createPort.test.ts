import { createPort } from './createPort';

test('a port that nothing answers throws, and names itself', () => {
  expect(() => createPort('unlock').get()).toThrow('"unlock"');
});

test('the fallback holds until an answer is provided', () => {
  const port = createPort('count', (): number => 0);
  expect(port.get()()).toBe(0);
  port.provide(() => 2);
  expect(port.get()()).toBe(2);
});
