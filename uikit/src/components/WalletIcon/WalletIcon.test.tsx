/*
 * Checks that only an exact icon name avoids the text fallback: `ic-wallet-28` is drawn as text.
 */
import { render, screen } from '@testing-library/react-native';
import { WalletIcon } from './WalletIcon';

test.each([
  ['ic-wallet-32', false],
  ['ic-wallet-28', true],
  ['😎', true],
])('%s is drawn as text: %s', async (value, isText) => {
  await render(<WalletIcon value={value} />);
  expect(screen.queryByText(value) !== null).toBe(isText);
});
