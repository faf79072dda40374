import { Toast as KitToast, provideRouter } from '@verdane/uikit';
import { useNavigation } from '@/navigation/useNavigation';
import { Toast } from '@/store/toast';

/** Puts what the app has behind the ports of the layers below. Called before the first render. */
export function wirePorts(): void {
  KitToast.ref.current = Toast;
  provideRouter(useNavigation);
}
