/*
 * Draws a tinted block for use inside a list row, and a bubble variant of it for one line of text.
 * Both take their tint from the pressed state that the row shares through context, so either one
 * throws when it is rendered outside such a row.
 */
import { memo, type ReactNode } from 'react';
import Animated from 'react-native-reanimated';
import { Steezy } from '../../steezy/steezy';
import type { StyleProp } from '../../steezy/types';
import { Text } from '../Text/Text';
import { useContentHighlightStyle } from './pressed-item';

interface ListItemContentProps {
  style?: StyleProp;
  children?: ReactNode;
}

/** A tinted block inside a row. */
export const ListItemContent = memo(function ListItemContent({ style, children }: ListItemContentProps) {
  return (
    <Animated.View style={[useContentHighlightStyle(), Steezy.useStyle(style)]}>{children}</Animated.View>
  );
});

interface ListItemContentTextProps {
  text?: string;
  children?: ReactNode;
}

/**
 * A non-empty `text` wins over the children; an empty one counts as none, and the children are
 * drawn.
 */
export const ListItemContentText = memo(function ListItemContentText({
  text,
  children,
}: ListItemContentTextProps) {
  return (
    <ListItemContent style={bubble}>
      {text ? (
        <Text type="body2" numberOfLines={1}>
          {text}
        </Text>
      ) : (
        children
      )}
    </ListItemContent>
  );
});

const bubble = {
  alignSelf: 'flex-start',
  maxWidth: '100%',
  marginTop: 8,
  paddingHorizontal: 12,
  paddingTop: 7.5,
  paddingBottom: 8.5,
  borderRadius: 18,
} as const;
