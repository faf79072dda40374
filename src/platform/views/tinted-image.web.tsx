import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { TintedImageProps } from './tinted-image';

/** A CSS mask. The browser's `Image` tints with an SVG filter of its own: eight elements for each icon. */
export function TintedImage({ source, tintColor, style }: TintedImageProps) {
  const url = `url("${source}")`;
  const paint = tintColor ? { backgroundColor: tintColor, maskImage: url } : { backgroundImage: url };
  return <View style={[styles.cover, paint, style]} />;
}

const styles = StyleSheet.create({
  // Styles of the browser's that the phone's types don't know.
  cover: {
    backgroundPosition: 'center',
    backgroundSize: 'cover',
    maskPosition: 'center',
    maskSize: 'cover',
    // High contrast would paint over the tint.
    forcedColorAdjust: 'none',
  } as ViewStyle,
});
