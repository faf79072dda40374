import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isString } from '../../../steezy/predicates';
import { Text } from '../../Text/Text';
import { ScreenHeaderHeight } from '../sizes';
import { useFade } from './useFade';

const LONGEST_LARGE_TITLE = 18;

export interface HeaderTitleProps {
  title?: ReactNode;
  subtitle?: ReactNode;
  titlePosition?: 'center' | 'left';
  hideTitle?: boolean;
}

export function HeaderTitle(props: HeaderTitleProps) {
  const { title = '', subtitle, titlePosition = 'center', hideTitle = false } = props;
  return (
    <View style={[styles.box, isString(title) && titlePosition === 'left' && styles.left]}>
      {isString(title) ? <TitleText title={title} position={titlePosition} isHidden={hideTitle} /> : title}
      {isString(subtitle) ? (
        <Text type="body2" color="textSecondary" numberOfLines={1}>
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
  const isVisible = title !== '' && !isHidden;
  return (
    <Text
      animated
      role="heading"
      aria-hidden={!isVisible}
      type={title.length > LONGEST_LARGE_TITLE ? 'label1' : 'h3'}
      textAlign={position}
      numberOfLines={1}
      style={useFade(isVisible)}
    >
      {title}
    </Text>
  );
}

const margin = ScreenHeaderHeight - 24;

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', marginHorizontal: margin },
  left: { alignItems: 'flex-start', marginLeft: 0, marginRight: margin },
});
