/*
 * Chooses the bar that heads a screen and feeds it the scroll position: a custom bar wins over the
 * large one, and that over the plain one. Inside tabs the position comes from the tab context,
 * elsewhere from the screen's.
 */
import { memo, type ReactNode } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import { AdaptiveNavBar } from '../NavBar/AdaptiveNavBar';
import { NavBar } from '../NavBar/NavBar';
import { AnimatedView } from '../primitives';
import { useMaybeTabCtx } from '../tabs/TabsContainer';
import { useScreenScroll } from './screen-scroll';

interface ScreenHeaderProps {
  title?: ReactNode;
  /** A large collapsing title, without `rightContent` and back button. */
  large?: boolean;
  rightContent?: ReactNode;
  backButton?: boolean;
  /** Draws the bar in place of the kit's. */
  customNavBar?: (scrollY: SharedValue<number>) => ReactNode;
}

export const ScreenHeader = memo(function ScreenHeader(props: ScreenHeaderProps) {
  const { title, large, rightContent, backButton = true, customNavBar } = props;
  const screen = useScreenScroll();
  const tabs = useMaybeTabCtx();
  const { scrollY } = tabs ?? screen;

  // The early returns have to stay below the hooks, which must run in the same order on each
  // render.
  if (customNavBar) return customNavBar(scrollY);
  if (large) return <AdaptiveNavBar navBarTitle={title} scrollTop={scrollY} />;
  // Outside tabs both animated styles are undefined, and the bar stays where it is.
  return (
    <AnimatedView style={[{ zIndex: 3 }, tabs?.shiftMainHeaderStyle]}>
      <NavBar
        fillBackground
        rightContent={rightContent}
        hideBackButton={!backButton}
        scrollTop={scrollY}
        innerAnimatedStyle={tabs?.opacityMainHeaderStyle}
      >
        {title}
      </NavBar>
    </AnimatedView>
  );
});
