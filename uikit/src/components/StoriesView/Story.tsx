/*
 * Draws one story: a picture that fills the card, with the heading, text and optional button at
 * the bottom over it. `StoriesCard` mounts all stories at once and marks one as current; the
 * others are transparent, take no touches and are hidden from screen readers. Their pictures can
 * thus load ahead, at a lower priority than the current one.
 */
import type { ImageProps } from 'expo-image';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Steezy } from '../../steezy/steezy';
import { Loader } from '../Loader/Loader';
import { FastImage } from '../Picture/FastImage';
import { Spacer } from '../Spacer/Spacer';
import { Text } from '../Text/Text';
import { TouchableOpacity } from '../TouchableOpacity/TouchableOpacity';
import { View } from '../View/View';

export interface StoryItem {
  /** A picture of the app's own, or `{ uri }`. */
  image?: ImageProps['source'];
  title: string;
  description: string;
  /** Without it the story has no button. */
  buttonTitle?: string;
  /**
   * Called after the card has asked the modal to close; without it the button just closes the
   * stories.
   */
  onPressButton?: () => void;
}

interface StoryProps {
  item: StoryItem;
  isCurrent: boolean;
  /**
   * Required here, unlike the item's own: the card wraps that one so that a press also closes the
   * modal.
   */
  onPressButton: () => void;
}

/** Touches beside its button reach what lies below. */
export function Story({ item, isCurrent, onPressButton }: StoryProps) {
  const { image, title, description, buttonTitle } = item;
  // Goes to true once and isn't set back. As the story stays mounted while others are shown,
  // coming back to it brings no loader.
  const [isLoaded, setLoaded] = useState(false);
  return (
    <View
      aria-hidden={!isCurrent}
      pointerEvents={isCurrent ? 'box-none' : 'none'}
      style={[styles.story, !isCurrent && styles.hidden]}
    >
      {image ? (
        <View pointerEvents="none" style={styles.picture}>
          <FastImage
            source={image}
            priority={isCurrent ? 'high' : 'normal'}
            onLoadEnd={() => setLoaded(true)}
            style={StyleSheet.absoluteFill}
          />
          {!isLoaded && <Loader size="large" color="constantWhite" />}
        </View>
      ) : null}
      <View pointerEvents="none">
        <Text role="heading" type="h1" color="constantWhite">
          {title}
        </Text>
        <Spacer y={8} />
        <Text color="constantWhite">{description}</Text>
      </View>
      {buttonTitle ? (
        <TouchableOpacity style={styles.button} onPress={onPressButton}>
          <Text type="label1" color="constantBlack">
            {buttonTitle}
          </Text>
        </TouchableOpacity>
      ) : null}
    </View>
  );
}

/**
 * The story's content is pushed to the bottom edge; the picture is positioned absolutely, so it
 * takes no part in that layout.
 */
const styles = Steezy.create(({ colors }) => ({
  story: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    right: 0,
    justifyContent: 'flex-end',
    paddingHorizontal: 32,
    paddingVertical: 28,
  },
  hidden: { opacity: 0 },
  picture: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0, justifyContent: 'center' },
  button: {
    height: 48,
    paddingHorizontal: 20,
    marginTop: 28,
    marginBottom: 4,
    borderRadius: 24,
    alignSelf: 'flex-start',
    justifyContent: 'center',
    backgroundColor: colors.constantWhite,
  },
}));
