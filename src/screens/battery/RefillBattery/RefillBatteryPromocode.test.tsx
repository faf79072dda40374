/*
 * Checks that the promo field waits for the saved code: hydration is replaced by a promise that
 * sets the code a timer tick later, after the first render.
 */
import { render, screen } from '@testing-library/react-native';
import { usePromoStore } from '../promo';
import { RefillBatteryPromocode } from './RefillBatteryPromocode';

test('the field has the code that was applied before the app was ended', async () => {
  usePromoStore.hydrated = new Promise<void>((resolve) => setTimeout(resolve)).then(() =>
    usePromoStore.setState({ appliedPromo: 'TEN' }),
  );
  await render(<RefillBatteryPromocode />);
  expect(await screen.findByDisplayValue('TEN')).toBeTruthy();
});
