/*
 * Hands its props unchanged to React Native's own image.
 */
import { Image } from 'react-native';
import type { TintedImageProps } from './types';

export const TintedImage = (props: TintedImageProps) => <Image {...props} />;
