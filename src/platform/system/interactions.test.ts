/*
 * Checks with fake timers that queued tasks run only while no interaction does. `interactions`
 * keeps its state in the module, so each test ends what it began and leaves no task waiting for
 * the next one.
 */
import { interactions } from './interactions';

let log: string[];
const add = (name: string) => () => log.push(name);

beforeEach(() => {
  jest.useFakeTimers();
  log = [];
});

afterEach(() => jest.useRealTimers());

test('tasks wait for every running interaction, then run in order', () => {
  const endFirst = interactions.begin();
  const endSecond = interactions.begin();
  interactions.runAfter(add('a'));
  interactions.runAfter(add('b'));
  endFirst();
  // Ending the first interaction twice must not count as the end of the second, which still runs.
  endFirst();
  jest.runAllTimers();
  expect(log).toEqual([]);
  endSecond();
  jest.runAllTimers();
  expect(log).toEqual(['a', 'b']);
});

test('an interaction that begins in the same turn goes first', () => {
  interactions.runAfter(add('task'));
  const end = interactions.begin();
  jest.runAllTimers();
  expect(log).toEqual([]);
  end();
  jest.runAllTimers();
  expect(log).toEqual(['task']);
});

test('a task can call off or hold up the ones behind it', () => {
  let end = () => {};
  interactions.runAfter(() => {
    // `callOff` is declared further down, but it is set by the time the timers run this task.
    callOff();
    end = interactions.begin();
  });
  const callOff = interactions.runAfter(add('called off'));
  interactions.runAfter(add('held up'));
  jest.runAllTimers();
  expect(log).toEqual([]);
  end();
  jest.runAllTimers();
  expect(log).toEqual(['held up']);
});

test('a failing task is reported and does not take the others with it', () => {
  interactions.runAfter(() => {
    throw new Error('broken task');
  });
  interactions.runAfter(add('next'));
  expect(() => jest.runAllTimers()).toThrow('broken task');
  // The failing task had already left the queue, and the `finally` in `runWaiting` scheduled
  // another run for the rest.
  jest.runAllTimers();
  expect(log).toEqual(['next']);
});
