/*
 * Checks how Loader settles overlapping loads, failures and cancellation. `setUp` holds every
 * reply, so a test settles requests in the order it needs; `replies` is indexed by the order in
 * which the loads began.
 */
import { State } from '../state/State';
import { holdReplies } from '../testing/holdReplies';
import { idleStatus, Loader } from './Loader';

function setUp() {
  const state = new State({ ...idleStatus, value: 'stored' });
  const loader = new Loader('Purse', state, (status) => status);
  const request = jest.fn<Promise<string>, []>();
  const replies = holdReplies(request);
  const load = () => loader.load(request, (value) => ({ value }));
  return { state, loader, replies, load };
}

test('a late reply to an older load is dropped', async () => {
  const { state, replies, load } = setUp();
  const [older, newer] = [load(), load()];
  replies[1].resolve('new');
  await newer;
  replies[0].resolve('old');
  await older;
  expect(state.data).toEqual({ ...idleStatus, value: 'new' });
});

test('an older reply that comes first is shown while the newer load goes on', async () => {
  const { state, replies, load } = setUp();
  const [older, newer] = [load(), load()];
  // Load 1 is newer than anything applied, so its value is shown; it isn't the last started, so
  // `isLoading` stays true.
  replies[0].resolve('old');
  await older;
  expect(state.data).toMatchObject({ value: 'old', isLoading: true });

  replies[1].reject(new Error('Offline'));
  await newer;
  expect(state.data).toMatchObject({ value: 'old', isLoading: false, error: '[Purse]: Error: Offline' });

  // Left unsettled on purpose: the error must go when a load starts, not when it ends.
  void load();
  expect(state.data.error).toBeNull();
});

test('the failure of an older load is not reported', async () => {
  const { state, replies, load } = setUp();
  const loads = [load(), load()];
  replies[1].resolve('new');
  replies[0].reject(new Error('Timeout'));
  await Promise.all(loads);
  expect(state.data).toEqual({ ...idleStatus, value: 'new' });
});

test('cancel ends the flags at once and drops what is under way', async () => {
  const { state, loader, replies, load } = setUp();
  const reloading = loader.reload(load);
  expect(state.data).toMatchObject({ isLoading: true, isReloading: true });

  loader.cancel();
  expect(state.data).toMatchObject(idleStatus);
  // The load has id 1 and `cancel` moved the last applied id to 2, so this reply is too old to
  // count.
  replies[0].resolve('late');
  await reloading;
  expect(state.data).toEqual({ ...idleStatus, value: 'stored' });
});
