/*
 * Lays out the title and subtitle between whatever stands at the two ends of the header. Strings
 * get the header's own text styles, while other nodes are rendered as they are.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isString } from '../../../steezy/predicates';
import { Text } from '../../Text/Text';
import { ScreenHeaderHeight } from '../sizes';
import { useFade } from './useFade';

/**
 * A title of 18 characters is still set in `h3`; one of 19 gets the smaller `label1`.
 */
const LONGEST_LARGE_TITLE = 18;
/**
 * With a header height of 64 this is 40; the bar's padding of 16 makes it 56, which is 8 past the
 * circle of a back button.
 */
const MARGIN = ScreenHeaderHeight - 24;

export interface HeaderTitleProps {
  title?: ReactNode;
  subtitle?: ReactNode;
  titlePosition?: 'center' | 'left';
  hideTitle?: boolean;
}

interface Neighbours {
  hasBackOnLeft?: boolean;
  rightWidth?: number;
}

export function HeaderTitle(props: HeaderTitleProps & Neighbours) {
  const { title = '', subtitle, titlePosition = 'center', hideTitle = false } = props;
  const isLeft = isString(title) && titlePosition === 'left';
  // A slot wider than a button is full to its edge; the bar's own padding covers a part of it.
  const { rightWidth = 0 } = props;
  // A slot 100 wide gives 92, which ends 8 short of the slot once the bar's padding of 16 is
  // added.
  const marginRight = rightWidth > ScreenHeaderHeight ? rightWidth - 8 : MARGIN;
  // A centred title takes the same margin on both sides, or it would move off the middle. A left
  // one starts at the edge unless a back button is there.
  const marginLeft = isLeft ? (props.hasBackOnLeft ? MARGIN : 0) : marginRight;
  return (
    <View style={[styles.box, isLeft && styles.left, { marginLeft, marginRight }]}>
      {isString(title) ? <TitleText title={title} position={titlePosition} isHidden={hideTitle} /> : title}
      {isString(subtitle) ? (
        <Text type="body2" color="textSecondary" numberOfLines={1} style={styles.withinBox}>
          {subtitle}
        </Text>
      ) : (
        subtitle
      )}
    </View>
  );
}

interface TitleTextProps {
  title: string;
  position: 'center' | 'left';
  isHidden: boolean;
}

function TitleText({ title, position, isHidden }: TitleTextProps) {
  // An empty title counts as hidden, so screen readers don't meet a heading without words.
  const isVisible = title !== '' && !isHidden;
  return (
    <Text
      animated
      role="heading"
      aria-hidden={!isVisible}
      type={title.length > LONGEST_LARGE_TITLE ? 'label1' : 'h3'}
      textAlign={position}
      numberOfLines={1}
      style={[styles.withinBox, useFade(isVisible)]}
    >
      {title}
    </Text>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center' },
  left: { alignItems: 'flex-start' },
  withinBox: { maxWidth: '100%' },
});
