/*
 * Checks that a silent server leads to a timeout and that paths with dot segments are refused
 * before fetch is called. Fake timers spare the wait.
 */
import { hang } from '@/utils/testing/hang';
import { fetchReply } from './http';

const fetch = jest.spyOn(globalThis, 'fetch');

beforeEach(() => {
  jest.useFakeTimers();
  fetch.mockReset().mockImplementation(hang);
});
afterEach(() => jest.useRealTimers());

test.each(['GET', 'POST'])('a %s to a silent server times out', async (method) => {
  const failure = fetchReply('https://indexer.example', { method }).catch((error: unknown) => error);
  // The default limit is 30 seconds, so the abort comes halfway; hang then rejects, which becomes
  // the HttpError.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await failure).toMatchObject({ message: 'Network Error', response: undefined });
});

test.each(['/v2/dns/../resolve', '/v2/nfts/.', '/v2/nfts/%2e%2E?limit=1'])('%s is not sent', async (path) => {
  await expect(fetchReply(`https://indexer.example${path}`, {})).rejects.toThrow('Invalid path');
  expect(fetch).not.toHaveBeenCalled();
});
