/*
 * Lays out the row that the notices share, on top of the kit's list item. The icon's colour is
 * looked up in the theme and reused, thinned to 12%, as the background of its circle. Other props
 * go to the list item untouched.
 */
import { Icon, type IconNames, List, Steezy, Text, type ThemeColor, useTheme, View } from '@verdane/uikit';
import type { ComponentProps } from 'react';
import { convertHexToRGBA } from '@/utils/appearance/colors';

interface NoticeRowProps extends ComponentProps<typeof List.Item> {
  iconName: IconNames;
  iconColor: ThemeColor;
  title: string;
}

/** A row that asks something of the user: a tinted round icon and a sentence. */
export function NoticeRow({ iconName, iconColor, title, ...props }: NoticeRowProps) {
  // Computed on render because it depends on the current theme, so it can't be part of the static
  // styles below.
  const backgroundColor = convertHexToRGBA(useTheme()[iconColor], 0.12);
  return (
    <List.Item
      {...props}
      leftContent={
        <View style={[styles.icon, { backgroundColor }]}>
          <Icon name={iconName} color={iconColor} />
        </View>
      }
      leftContentStyle={styles.left}
      topLineStyle={styles.title}
      hasPressableChildren={!!props.rightContent}
      title={<Text type="body2">{title}</Text>}
    />
  );
}

/**
 * The radius is half of 44, which makes the icon's box a circle.
 */
const styles = Steezy.create({
  left: { alignSelf: 'center' },
  title: { marginRight: 12 },
  icon: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
