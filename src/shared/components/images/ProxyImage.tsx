/*
 * Draws a picture by way of the image proxy: the address and the box go to `proxyMedia`, and the
 * signed address becomes the image's source.
 */
import { FastImage } from '@verdane/uikit';
import { type ComponentProps, useMemo } from 'react';
import { proxyMedia } from './proxyMedia';

interface ProxyImageProps extends Omit<ComponentProps<typeof FastImage>, 'source'> {
  uri?: string;
  /** The box that the proxy fills; a number is a square. */
  resize?: number | { width: number; height: number };
}

export function ProxyImage({ uri, resize, ...props }: ProxyImageProps) {
  // Without `resize` both sides stay undefined, so the defaults of `proxyMedia` apply; 64 gives a
  // box of 64 by 64.
  const { width, height } = typeof resize === 'object' ? resize : { width: resize, height: resize };
  const source = useMemo(() => uri && proxyMedia(uri, width, height), [uri, width, height]);
  return <FastImage {...props} source={source || null} />;
}
