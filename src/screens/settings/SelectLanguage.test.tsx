/*
 * Checks the failure path of the language list: a restart that rejects must lead to one toast and
 * to the earlier choice being restored.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useSelectedLanguageStore } from '@/i18n/useSelectedLanguageStore';
import { restartApp } from '@/platform/system/restart';
import { Toast } from '@/store/toast';
import { SelectLanguage } from './SelectLanguage';

// A real restart can't run in a test, so each test decides how this one ends.
jest.mock('@/platform/system/restart', () => ({ restartApp: jest.fn() }));

/**
 * With initial metrics the provider renders its children at once and doesn't wait for a native
 * measurement.
 */
const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

test('a language that the app can’t restart with is taken back, and the user is told', async () => {
  jest.mocked(restartApp).mockRejectedValue(new Error('No restart'));
  const fail = jest.spyOn(Toast, 'fail').mockReturnValue();
  await render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <SelectLanguage />
    </SafeAreaProvider>,
  );
  await fireEvent.press(screen.getByText('Russian'));
  await waitFor(() => expect(fail).toHaveBeenCalledTimes(1));
  // `system` was selected before the press, so finding it here proves the rollback.
  expect(useSelectedLanguageStore.getState().selectedLanguage).toBe('system');
});
