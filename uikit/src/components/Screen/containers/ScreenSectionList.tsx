/*
 * Joins a list with sections to its screen. The container hook binds it to the shared scroll
 * state, the header hook puts room for the screen's header before the first section, and the frame
 * adds the line above the tab bar.
 */
import { memo, type Ref } from 'react';
import { SectionList, type SectionListProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBottomTabBarHeight } from '../../../ports/tab-bar';
import { Steezy } from '../../../steezy/steezy';
import type { StyleProp } from '../../../steezy/types';
import { ScrollFrame } from './ScrollFrame';
import { type ListHeader, useListHeader } from './useListHeader';
import { useScrollContainer } from './useScrollContainer';

type ListProps<Item, Section> = SectionListProps<Item, Section> & { ref?: Ref<SectionList<Item, Section>> };

/**
 * The cast keeps the item and section types, which the animated wrapper would lose.
 */
const AnimatedList = Animated.createAnimatedComponent(SectionList) as <Item, Section>(
  props: ListProps<Item, Section>,
) => React.ReactNode;

export interface ScreenSectionListProps<Item, Section>
  extends Omit<ListProps<Item, Section>, 'contentContainerStyle' | 'ListHeaderComponent'> {
  hideBottomSeparator?: boolean;
  contentContainerStyle?: StyleProp;
  ListHeaderComponent?: ListHeader;
}

function ScrollSections<Item, Section>(props: ScreenSectionListProps<Item, Section>) {
  const { ref, hideBottomSeparator, contentContainerStyle, ListHeaderComponent, ...rest } = props;
  const container = useScrollContainer(ref);
  const header = useListHeader(ListHeaderComponent);
  const tabBarHeight = useBottomTabBarHeight();
  const { bottom } = useSafeAreaInsets();
  // The inset counts just where there is no tab bar: heights of 80 and 34 give 80, while 0 and 34
  // give 34.
  const contentStyle = [{ paddingBottom: tabBarHeight || bottom }, Steezy.useStyle(contentContainerStyle)];

  // The header and the content style stand after `rest`, so they hold; the scroll callbacks stand
  // before it and give way to the caller's.
  return (
    <ScrollFrame hideBottomSeparator={hideBottomSeparator}>
      <AnimatedList
        showsVerticalScrollIndicator={false}
        {...container}
        {...rest}
        ListHeaderComponent={header}
        contentContainerStyle={contentStyle}
      />
    </ScrollFrame>
  );
}

export const ScreenSectionList = memo(ScrollSections) as typeof ScrollSections;
