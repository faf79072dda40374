import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';

/** The route's name. An opener that waits for an answer, like the signer, is told when the route goes. */
export function usePlaceholder(): string {
  const { name, params } = useRoute();
  const reportClosing = useEffectEvent(() => {
    if (params && 'onClose' in params && typeof params.onClose === 'function') params.onClose();
  });
  useEffect(() => () => reportClosing(), []);
  return name;
}
