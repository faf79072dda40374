/*
 * Draws a pressable row with an icon, a name, a balance and a chevron. Rows know nothing of each
 * other: the caller marks the first and the last of a group, and the corners, the separator and
 * the gap below follow from those two flags.
 */
import { Steezy, View } from '@verdane/uikit';
import { memo, type ReactNode } from 'react';
import { ns } from '@/utils/appearance/scaling';
import { Highlight } from './Highlight';
import { Icon } from './icons/Icon';
import { Separator } from './List/Separator';
import { Text } from './Text';
import { useTheme } from './theme/ThemeProvider';
import { RADIUS } from './theme/themes';

interface TokenListItemProps {
  name: string;
  balance: string;
  icon: ReactNode;
  /** The first row of a group. */
  borderStart?: boolean;
  /** The last row of a group. */
  borderEnd?: boolean;
  /** The gap after the last row. */
  bottomOffset?: number;
  separator?: boolean;
  onPress?: () => void;
}

/** A token's row, which joins its neighbours into one rounded card. */
export const TokenListItem = memo(function TokenListItem(props: TokenListItemProps) {
  // Both borders default to true, so a row without flags is a complete card of its own. In a group
  // of three the first needs `borderEnd={false}`, the middle one both set to false, and the last
  // `borderStart={false}`.
  const {
    name,
    balance,
    icon,
    borderStart = true,
    borderEnd = true,
    bottomOffset = 12,
    separator = true,
  } = props;
  const { colors } = useTheme();
  // Rows inside a group get no margin, or the card would break apart.
  const ground = {
    backgroundColor: colors.backgroundSecondary,
    marginBottom: borderEnd ? ns(bottomOffset) : 0,
  };

  return (
    <View style={[styles.box, ground, borderStart && styles.first, borderEnd && styles.last]}>
      <Highlight onPress={props.onPress}>
        <View style={styles.row}>
          {icon}
          <View style={styles.texts}>
            <Text variant="label1" numberOfLines={1}>
              {name}
            </Text>
            <Text variant="body2" color="foregroundSecondary">
              {balance}
            </Text>
          </View>
          <Icon name="ic-chevron-16" color="foregroundSecondary" />
        </View>
      </Highlight>
      {separator && !borderEnd && <Separator />}
    </View>
  );
});

const CORNER = ns(RADIUS.normal);

/**
 * `overflow: 'hidden'` on the box clips the press highlight to the rounded corners.
 */
const styles = Steezy.create({
  box: { overflow: 'hidden' },
  first: { borderTopLeftRadius: CORNER, borderTopRightRadius: CORNER },
  last: { borderBottomLeftRadius: CORNER, borderBottomRightRadius: CORNER },
  row: { flexDirection: 'row', alignItems: 'center', padding: ns(16) },
  texts: { flex: 1, marginLeft: 16 },
});
