/*
 * Buttons that raise the toasts of the store by hand: failure in two sizes, success and loading,
 * with one more that hides whatever toast is showing.
 */
import { Button } from '@/legacy-uikit/Button';
import { Toast, ToastSize } from '@/store/toast';
import { ButtonPage } from './ButtonPage';

export const DevToastScreen = () => (
  <ButtonPage title="Toast">
    <Button onPress={() => Toast.fail('Label')}>Show fail</Button>
    <Button onPress={() => Toast.fail('Label', { size: ToastSize.Small })}>Show small fail</Button>
    <Button onPress={() => Toast.success('Label')}>Show success</Button>
    <Button onPress={() => Toast.loading()}>Show loading</Button>
    <Button onPress={() => Toast.hide()}>Hide</Button>
  </ButtonPage>
);
