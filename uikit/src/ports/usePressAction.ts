import type { PlainRouteName } from '@/utils/routes';
import { useRouter } from './router';

/** What a press does: opens the route or sheet if one is given, else runs the action. */
export function usePressAction(navigate?: PlainRouteName, onPress?: () => void) {
  const router = useRouter();
  return () => (navigate ? router.navigate(navigate) : onPress?.());
}
