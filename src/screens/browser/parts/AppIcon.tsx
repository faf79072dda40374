/*
 * Draws a picture clipped to a rounded, tinted square.
 */
import { FastImage, Steezy, View } from '@verdane/uikit';

/** An app's picture; an empty box for one without. */
export function AppIcon({ uri }: { uri?: string }) {
  // Without `!!`, an empty uri would become a text child of the View, which React Native doesn't
  // allow.
  return <View style={styles.box}>{!!uri && <FastImage source={uri} style={styles.picture} />}</View>;
}

const styles = Steezy.create(({ colors, corners }) => ({
  box: {
    width: 44,
    height: 44,
    borderRadius: corners.small,
    overflow: 'hidden',
    backgroundColor: colors.backgroundContentTint,
  },
  picture: { width: '100%', height: '100%' },
}));
