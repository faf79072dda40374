/*
 * Draws a small uppercase label whose colours come from a table keyed by `type`. The table holds
 * names of theme colours, which are looked up while rendering, so a tag follows the theme.
 */
import { Steezy, Text, type ThemeColor, useTheme, View } from '@verdane/uikit';
import { memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

/**
 * `opacity` belongs to the ground alone. That is why the ground is a separate layer behind the
 * text: on the capsule itself it would fade the label too.
 */
interface Look {
  ground: ThemeColor;
  opacity: number;
  text: ThemeColor;
}

const tinted = (color: ThemeColor): Look => ({ ground: color, opacity: 0.16, text: color });

/**
 * `satisfies` checks each look but keeps the literal keys, from which `TagType` is made. A new
 * entry here is at once a valid `type`.
 */
const looks = {
  default: { ground: 'backgroundContentTint', opacity: 1, text: 'textSecondary' },
  accent: tinted('accentBlue'),
  warning: tinted('accentOrange'),
  warningLight: { ground: 'accentOrange', opacity: 1, text: 'constantBlack' },
  positive: tinted('accentGreen'),
  purple: tinted('accentPurple'),
} satisfies Record<string, Look>;

export type TagType = keyof typeof looks;

interface TagProps {
  type?: TagType;
  withLeftSpacing?: boolean;
  children: ReactNode;
}

/** A short label in a tinted capsule, beside a title. */
export const Tag = memo(function Tag({ type = 'default', withLeftSpacing = true, children }: TagProps) {
  const theme = useTheme();
  const { ground, opacity, text } = looks[type];
  return (
    <View style={[styles.capsule, withLeftSpacing && styles.spaced]}>
      <View style={[StyleSheet.absoluteFill, { backgroundColor: theme[ground], opacity }]} />
      <Text type="body4" color={text} numberOfLines={1} style={styles.text.static}>
        {children}
      </Text>
    </View>
  );
});

const styles = Steezy.create({
  capsule: {
    height: 20,
    paddingHorizontal: 5,
    borderRadius: 4,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  spaced: { marginLeft: 6 },
  text: { textTransform: 'uppercase' },
});
