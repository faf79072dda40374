import { FastImage, isIOS, Steezy, type StyleProp, View } from '@verdane/uikit';
import { memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { DominantColorBackground } from '../components/images/DominantColorBackground';
import { useHideableAmount } from './HideableAmountProvider';

const BLUR_RADIUS = 30;

interface HideableImageProps {
  uri?: string;
  /** Drawn instead of the picture at `uri`: an animation, a video. */
  image?: ReactNode;
  style?: StyleProp;
  /** For the picture and its cover alike. */
  imageStyle?: StyleProp;
  /** Drawn over the picture at `uri`, under the cover. */
  children?: ReactNode;
}

/** A picture that is covered while amounts are hidden. */
export const HideableImage = memo(function HideableImage(props: HideableImageProps) {
  const { uri, image, style, imageStyle, children } = props;
  const cover = useHideableAmount();
  const fade = useAnimatedStyle(() => ({ opacity: cover.get() }));

  return (
    <View style={style}>
      <View style={styles.layer}>
        {image ?? (
          <View style={[styles.picture, imageStyle]}>
            <FastImage source={uri} contentFit="cover" style={styles.layer} accessibilityLabel="" />
            {children}
          </View>
        )}
      </View>
      <View style={[styles.layer, styles.cover, imageStyle]} pointerEvents="none">
        <Animated.View style={[StyleSheet.absoluteFill, fade]}>
          <DominantColorBackground uri={uri} style={styles.layer} />
          {isIOS && uri && (
            <FastImage source={uri} blurRadius={BLUR_RADIUS} style={styles.layer} accessibilityLabel="" />
          )}
        </Animated.View>
      </View>
    </View>
  );
});

const styles = Steezy.create({
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  picture: { width: '100%', height: '100%', overflow: 'hidden' },
  cover: { overflow: 'hidden' },
});
