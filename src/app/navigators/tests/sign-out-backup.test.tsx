/*
 * Walks the path from the sign-out warning to the recovery phrase while the set of wallets changes
 * underneath it. The sheet opens for the first wallet, a second is added, and the route finally
 * reached must still carry the identifier and phrase of the first.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { addSheetAction } from '@/navigation/actions';
import { getCurrentRoute, navigationRef } from '@/navigation/container';
import { BackupWarningModal } from '@/screens/backup/BackupWarningModal';
import { LogoutWarningModal } from '@/screens/settings/SignOut/LogoutWarningModal';
import { eventually, startTestEngine, TEST_PASSCODE } from '@/wallet/testing/startTestEngine';
import { vault } from '@/wallet/vd';
import { renderTestApp } from './test-app';

// The mocked hook returns undefined, so a screen may ask for a dispatch while it renders, but
// calling it would throw.
jest.mock('@/store/hooks', () => ({ useAppDispatch: jest.fn() }));

test('whoever backs up before they sign out sees the phrase of that wallet, whichever is current', async () => {
  const { wallet, addWallet, close } = await startTestEngine();
  await renderTestApp(BackupWarningModal);
  const sheet = { path: '/logout-warning', component: LogoutWarningModal };
  await act(async () => navigationRef.dispatch(addSheetAction(sheet)));
  await act(() => addWallet());

  await fireEvent.press(screen.getByText('Back up'));
  const proceed = await screen.findByText('Continue');
  // The export is asynchronous: waiting inside the same act keeps the updates that follow the
  // press within it.
  await act(async () => {
    await fireEvent.press(proceed);
    await eventually(() => expect(getCurrentRoute()?.name).toBe('BackupPhrase'));
  });
  expect(getCurrentRoute()?.params).toMatchObject({
    walletIdentifier: wallet.identifier,
    mnemonic: await vault.exportWithPasscode(wallet.identifier, TEST_PASSCODE),
  });
  await close();
});
