import { Image, type ImageProps } from 'expo-image';
import { useEffect, useState } from 'react';
import { reachability } from '@/platform/system/reachability';
import { Steezy } from '../../steezy/steezy';

/**
 * The image cache's own view, with a `style` that may hold compiled styles. Without a label it is decoration. A picture
 * that failed is loaded again when the network is back.
 */
export const FastImage = Steezy.withStyle(({ onError, ...props }: ImageProps) => {
  const [hasFailed, setFailed] = useState(false);
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    if (!hasFailed) return;
    return reachability.subscribe((connected) => {
      if (!connected) return;
      setFailed(false);
      setAttempt((count) => count + 1);
    });
  }, [hasFailed]);

  return (
    <Image
      key={attempt}
      accessibilityLabel={props.alt ?? ''}
      {...props}
      onError={(event) => {
        setFailed(true);
        onError?.(event);
      }}
    />
  );
});
