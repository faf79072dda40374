/*
 * Checks that adding a wallet runs once at a time, and which failures the user is told of.
 */
import { Toast } from '@/store/toast';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { addAndShowWallet } from './w5-upgrade';

jest.mock('@/navigation/helpers');
const failToast = jest.spyOn(Toast, 'fail').mockReturnValue();

test('a second press while the copy is being stored adds no other', async () => {
  const add = jest.fn(async () => 'copy');
  // The first call sets its flag before it first waits, so the second finds it set and returns.
  await Promise.all([addAndShowWallet(add), addAndShowWallet(add)]);
  expect(add).toHaveBeenCalledTimes(1);
});

test('a failure is told, a cancelled unlock isn’t', async () => {
  await addAndShowWallet(() => Promise.reject(new CanceledActionError()));
  await addAndShowWallet(() => Promise.reject(new Error('The disk is full')));
  expect(failToast.mock.calls).toEqual([['The disk is full']]);
});
