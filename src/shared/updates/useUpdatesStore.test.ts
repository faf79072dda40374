/*
 * Runs the real store and the real package check against faked downloads, package details and
 * server replies. Each test sets the fakes and the starting state, calls `fetchMeta` or
 * `startUpdate`, then reads the state, the calls that reached the fakes or what was stored. The
 * tests share one store, and its running-download flag lives outside the state, so a test must let
 * its download finish before the next one begins.
 */
import { device } from '@/platform/system/device';
import { storage } from '@/platform/system/storage';
import { network } from '@/wallet/network';
import { UpdateState, useUpdatesStore } from './useUpdatesStore';

const mockUpdate = { packageName: 'com.ver_dane', version: '2.6.0', certificates: ['ours'] };
const mockDownloads = { fetch: jest.fn(), getSize: jest.fn(), delete: jest.fn() };
const mockReadPackage = jest.fn();

jest.mock('@/platform/system/downloads', () => ({
  downloads: {
    directory: 'documents',
    // The wrappers look `mockDownloads` up at call time. Jest hoists `jest.mock` above the
    // imports, so the factory can run before that constant exists.
    fetch: (...args: unknown[]) => mockDownloads.fetch(...args),
    getSize: async () => mockDownloads.getSize(),
    delete: async (path: string) => mockDownloads.delete(path),
  },
}));
jest.mock('@/platform/system/package-installer', () => ({
  packageInstaller: {
    readRunningApp: async () => ({ ...mockUpdate, version: '2.5.2' }),
    readPackage: async () => mockReadPackage(),
  },
}));

const DAY = 86_400_000;
const meta = { version: '2.6.0', size: 100 };
const downloaded = { state: UpdateState.DOWNLOADED, progress: 100 };
const { fetchMeta, startUpdate } = useUpdatesStore.getState().actions;
const read = () => useUpdatesStore.getState();

beforeEach(async () => {
  jest.resetAllMocks();
  jest.replaceProperty(device, 'appVersion', '2.5.2');
  mockDownloads.getSize.mockReturnValue(meta.size);
  mockReadPackage.mockReturnValue(mockUpdate);
  await useUpdatesStore.hydrated;
  // `declinedAt` is named because the initial state lacks that key, and merging would leave an
  // earlier test's value in place.
  useUpdatesStore.setState({ ...useUpdatesStore.getInitialState(), meta, declinedAt: undefined });
});

describe('of what the server names, the user is offered', () => {
  test.each([
    ['a newer version', '2.6.0', undefined, true, true],
    ['nothing that is no newer', '2.5.2', undefined, false, false],
    ['a version with a longer number', '2.10.0', undefined, true, false],
    ['nothing that was put off six days ago', '2.6.0', 6, false, false],
    ['what was put off eight days ago', '2.6.0', 8, true, true],
    ['another version than was put off just now', '2.7.0', 0, true, false],
  ])('%s', async (_, version, declinedDaysAgo, isOffered, isPackageKept) => {
    // The snooze is 604,800,000 ms: six days make 518,400,000, which is within it, and eight make
    // 691,200,000, which is past it.
    const declinedAt = declinedDaysAgo === undefined ? undefined : Date.now() - declinedDaysAgo * DAY;
    // Starting from a finished download shows whether the reply keeps the package. It stays only
    // if it is offered and its version equals the stored 2.6.0, so 2.10.0 is offered but the old
    // file goes.
    useUpdatesStore.setState({ declinedAt, update: downloaded });
    jest.spyOn(network, 'get').mockResolvedValue({ data: { ...meta, version } } as never);
    await fetchMeta();
    expect(read().shouldUpdate).toBe(isOffered);
    expect(read().update.state === 'DOWNLOADED').toBe(isPackageKept);
    expect(mockDownloads.delete.mock.calls).toEqual(isPackageKept ? [] : [['documents/vrdn.apk']]);
  });
});

test('a reply without a version changes nothing', async () => {
  jest.spyOn(network, 'get').mockResolvedValue({ data: { error: 'Busy' } } as never);
  const before = read();
  await expect(fetchMeta()).rejects.toThrow();
  expect(read()).toEqual(before);
});

/**
 * Returns a function for the test to call, because `beforeEach` would reset a value set while the
 * table is built.
 */
const readsAs = (other: object) => () => mockReadPackage.mockReturnValue({ ...mockUpdate, ...other });

test.each([
  ['the offered package', 'DOWNLOADED', () => {}],
  ['a file of another length', 'ERRORED', () => mockDownloads.getSize.mockReturnValue(99)],
  ['another version', 'ERRORED', readsAs({ version: '2.5.2' })],
  ['another app', 'ERRORED', readsAs({ packageName: 'com.other' })],
  ['a stranger’s package', 'ERRORED', readsAs({ certificates: ['theirs'] })],
  ['a package that a stranger signed too', 'ERRORED', readsAs({ certificates: ['theirs', 'ours'] })],
  ['a file that is no package', 'ERRORED', () => mockReadPackage.mockRejectedValue(new Error())],
  ['half a file', 'ERRORED', () => mockDownloads.fetch.mockRejectedValue(new Error())],
])('%s ends as %s', async (_, state, prepare) => {
  prepare();
  await startUpdate();
  expect(read().update.state).toBe(state);
  expect(mockDownloads.delete).toHaveBeenCalledTimes(state === 'ERRORED' ? 1 : 0);
});

test('a package can no longer be installed once another download replaces it', async () => {
  useUpdatesStore.setState({ update: downloaded });
  mockDownloads.fetch.mockImplementation(async () => {
    // A failure here is caught by `startUpdate` and becomes ERRORED, so the last expectation is
    // what reports it.
    expect(read().update.state).toBe('DOWNLOADING');
  });
  await startUpdate();
  expect(read().update).toEqual(downloaded);
});

test('a download shows whole percents, is not begun twice, and ends with the app', async () => {
  let finish = () => {};
  // Without a total the store falls back on the offered size: 33.4 of 100 bytes rounds to 33.
  mockDownloads.fetch.mockImplementation((_url, _path, onProgress) => {
    // The server doesn't say the length.
    onProgress(33.4, undefined);
    return new Promise<void>((resolve) => {
      finish = resolve;
    });
  });
  // Not awaited: the call runs synchronously as far as the fetch, so the second one already finds
  // a download running.
  const running = startUpdate();
  await startUpdate();
  expect(mockDownloads.fetch).toHaveBeenCalledTimes(1);
  expect(read().update).toEqual({ state: 'DOWNLOADING', progress: 33 });
  const stored = async () => JSON.parse((await storage.getItem('updates')) ?? '').state;
  await new Promise(setImmediate);
  // A running download is stored as NOT_STARTED, since it can't outlive the app.
  expect(await stored()).toEqual({ meta, update: { state: 'NOT_STARTED', progress: 33 } });

  finish();
  await running;
  expect(await stored()).toEqual({ meta, update: downloaded });
});
