/*
 * Runs a passcode change against a test engine with biometry on, and makes the deletion of
 * biometry's copy fail. The change must still stand, with no failure shown to the user.
 */
import { renderHook } from '@testing-library/react-native';
import { Toast } from '@/store/toast';
import { startTestEngine, TEST_PASSCODE } from '@/wallet/testing/startTestEngine';
import { vault, vd } from '@/wallet/vd';
import { useChangePasscode } from './useChangePasscode';

/**
 * Jest hoists jest.mock above the imports and lets its factory use outer variables only if their
 * names begin with mock. This one is read when the hook calls useNavigation, by then assigned.
 */
const mockReplace = jest.fn();
jest.mock('@/navigation/useNavigation', () => ({
  useNavigation: () => ({ replace: mockReplace, goBack() {} }),
}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // Does nothing, as the hook is rendered without a navigator.
  useFocusEffect() {},
}));
jest.mock('@/store/toast');

test("biometry stops offering the old passcode, even if its copy can't be deleted", async () => {
  const { wallet, mnemonic, close } = await startTestEngine({ balance: '0' });
  try {
    await vd.enableBiometry(TEST_PASSCODE);
    jest.spyOn(vault, 'removeBiometry').mockRejectedValue(new Error('Busy'));
    const { result } = await renderHook(() => useChangePasscode({ canOfferBiometry: true }));
    await result.current(TEST_PASSCODE, '5678');

    expect(vd.biometryEnabled).toBe(false);
    expect(await vault.exportWithPasscode(wallet.identifier, '5678')).toBe(mnemonic);
    expect(mockReplace).toHaveBeenCalledWith('ChangePinBiometry', { passcode: '5678' });
    expect(Toast.fail).not.toHaveBeenCalled();
  } finally {
    // Runs also when an expectation fails, so the engine doesn't outlive the test.
    await close();
  }
});
