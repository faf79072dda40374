import { useState } from 'react';
import { useScanHandler } from '@/shared/scanner/useScanHandler';
import { createPartReader, type UniformResource } from './uniform-resources';

/** The camera's `onRead` for the codes of a Keystone. Closes the screen once `onScan` accepts a whole resource. */
export function useResourceReader(
  onScan: (resource: UniformResource) => boolean | Promise<boolean>,
  onSuccess?: (resource: UniformResource) => void,
) {
  const [readPart] = useState(createPartReader);
  const offer = useScanHandler((resource: UniformResource | null) => resource !== null && onScan(resource));

  return async (text: string) => {
    if (text === '') return;
    const resource = readPart(text);
    if (resource === 'incomplete') return;
    if ((await offer(resource)) && resource) onSuccess?.(resource);
  };
}
