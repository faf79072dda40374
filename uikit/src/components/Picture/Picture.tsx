/*
 * Shows an image and, until it has loaded, a small preview over it. The loaded address and
 * `behavior` choose which of the two is the target, and an effect moves one shared value there.
 * Both layers take their opacity from that value in opposite directions, so they cross-fade in
 * step. Children are drawn last, above both.
 */
import type { ImageSource } from 'expo-image';
import { type ComponentProps, memo, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Steezy } from '../../steezy/steezy';
import type { StyleProp } from '../../steezy/types';
import { View } from '../View/View';
import { FastImage } from './FastImage';

/** The ends of the fade between the picture and its preview. */
export const PictureState = { Image: 0, Preview: 1 } as const;

export interface PictureProps
  extends Omit<ComponentProps<typeof FastImage>, 'source' | 'style' | 'resizeMode'> {
  uri?: string;
  /** Wins over `uri`. */
  source?: ImageSource;
  /** Address of a small image that is shown until the picture has loaded. */
  preview?: string;
  behavior?: 'auto' | 'image' | 'preview';
  resizeMode?: keyof typeof contentFits;
  /**
   * Goes to the outer box; the images inside fill that box.
   */
  style?: StyleProp;
  /** Drawn over the picture. */
  children?: ReactNode;
}

export const Picture = memo(function Picture(props: PictureProps) {
  const {
    uri,
    source,
    preview,
    behavior = 'auto',
    resizeMode = 'cover',
    style,
    onLoad,
    children,
    ...rest
  } = props;
  const address = source?.uri ?? uri;
  // Holds an address and not a flag, so that a changed address counts as not loaded in the very
  // render that brings it.
  const [loaded, setLoaded] = useState<string>();

  // Without a preview there is nothing to wait for, and the picture is the target from the start.
  const waits = Boolean(preview) && loaded !== address;
  // An explicit `behavior` wins over the loading state: 'image' shows the picture even while it
  // loads.
  const target = behavior === 'preview' || (behavior === 'auto' && waits) ? 'Preview' : 'Image';
  // Starts at the preview's end, so a picture without a preview also fades in from opacity 0.
  const fade = useSharedValue<number>(PictureState.Preview);
  useEffect(() => {
    fade.set(withTiming(PictureState[target], { duration: 100 }));
  }, [fade, target]);
  const imageStyle = useAnimatedStyle(() => ({ opacity: 1 - fade.get() }));
  const previewStyle = useAnimatedStyle(() => ({ opacity: fade.get() }));

  // `rest` comes after `contentFit` and can replace it, but not `style`. A label in it reaches
  // both images, which is why the preview's layer is hidden from screen readers.
  const shared = { contentFit: contentFits[resizeMode], ...rest, style: styles.fill };
  return (
    <View style={[styles.box, style]} aria-hidden={!rest.accessibilityLabel && !children}>
      <Animated.View style={[StyleSheet.absoluteFill, imageStyle]} aria-hidden={!rest.accessibilityLabel}>
        <FastImage
          {...shared}
          source={source ?? uri}
          onLoad={(event) => {
            setLoaded(address);
            onLoad?.(event);
          }}
        />
      </Animated.View>
      {preview && (
        <Animated.View style={[StyleSheet.absoluteFill, previewStyle]} aria-hidden>
          <FastImage {...shared} source={preview} />
        </Animated.View>
      )}
      {children}
    </View>
  );
});

/**
 * 'scale-down' shrinks an image that is too large but does not enlarge a small one.
 */
const contentFits = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'scale-down' } as const;

/**
 * The hidden overflow lets rounded corners given in `style` cut both layers.
 */
const styles = Steezy.create({
  box: { overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
});
