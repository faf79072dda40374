/*
 * Draws round action buttons with captions and the row that holds them. The row is the kit's own
 * list with extra padding, imported under another name because this module exports the same one.
 * Both components are memoized by shallow comparison, so a new icon element or inline handler on a
 * parent's render still makes them render again.
 */
import {
  IconButtonList as KitIconButtonList,
  Steezy,
  type StyleProp,
  TouchableOpacity,
  View,
} from '@verdane/uikit';
import { memo, type ReactNode, useState } from 'react';
import { getLocale } from '@/i18n/translator';
import { Icon } from './icons/Icon';
import type { LegacyIconNames } from './icons/icons';
import { Text } from './Text';

/**
 * The icon can come by name, which tints it with the button's foreground colour, or as a ready
 * element that brings its own look. If both are given, both are drawn side by side.
 */
interface IconButtonProps {
  title: string;
  iconName?: LegacyIconNames;
  icon?: ReactNode;
  disabled?: boolean;
  onPress?: () => void;
}

/** A round icon with a caption under it. */
export const IconButton = memo(function IconButton({
  title,
  iconName,
  icon,
  disabled,
  onPress,
}: IconButtonProps) {
  // Russian captions are longer.
  const [width] = useState(() => (getLocale() === 'ru' ? 80 : 72));
  // The width is picked when the button mounts and kept for as long as it stays mounted. The
  // dimming covers the caption as well as the circle.
  return (
    <View style={{ width, opacity: disabled ? 0.5 : 1 }}>
      <TouchableOpacity disabled={disabled} onPress={onPress} style={styles.button}>
        <View style={styles.circle}>
          {iconName && <Icon name={iconName} color="buttonTertiaryForeground" />}
          {icon}
        </View>
        <Text variant="label3" color="textSecondary" textAlign="center">
          {title}
        </Text>
      </TouchableOpacity>
    </View>
  );
});

export const IconButtonList = memo(function IconButtonList(props: {
  children?: ReactNode;
  style?: StyleProp;
}) {
  // The caller's style comes after the padding and can replace it.
  return <KitIconButtonList {...props} style={[styles.list, props.style]} />;
});

/**
 * The radius is half of 44, which makes the circle, and the clipping cuts a larger icon to that
 * shape.
 */
const styles = Steezy.create(({ colors }) => ({
  list: { paddingVertical: 8 },
  button: { paddingVertical: 8, alignItems: 'center' },
  circle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    width: 44,
    height: 44,
    marginBottom: 8,
    borderRadius: 22,
    backgroundColor: colors.buttonTertiaryBackground,
  },
}));
