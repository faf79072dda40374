/*
 * Stands in for the native spoiler. While it is on, only the mock text is rendered, with a lock if
 * asked for; the children aren't mounted at all. When it goes off they replace the text, at an
 * opacity that is driven towards 1.
 */
import { Icon, Steezy, Text, type TextProps, useTimedValue, View } from '@verdane/uikit';
import type { ReactNode } from 'react';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { t } from '@/i18n/translator';

const FADE_MS = 300;

export interface SpoilerViewMockProps {
  /** Hides the content. */
  isOn: boolean;
  withIcon?: boolean;
  mockText?: string;
  mockTextType?: TextProps['type'];
  children?: ReactNode;
}

/** Android has no spoiler effect: a text stands in for what is hidden. */
export function SpoilerViewMock(props: SpoilerViewMockProps) {
  const {
    isOn,
    withIcon,
    mockText = t('encryptedComments.encryptedComment'),
    mockTextType = 'body2',
  } = props;
  // The hooks run before the branch below, since their order must stay the same whether the
  // content is hidden or not.
  const opacity = useTimedValue(isOn ? 0 : 1, FADE_MS);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  return isOn ? (
    <View style={styles.row}>
      {withIcon && <Icon name="ic-lock-16" color="accentGreen" />}
      <Text type={mockTextType}>{mockText}</Text>
    </View>
  ) : (
    <Animated.View style={fade}>{props.children}</Animated.View>
  );
}

const styles = Steezy.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 6 } });
