import { IsTablet } from '@/utils/appearance/layout';
import { LargeNavBar, type LargeNavBarProps } from './LargeNavBar';
import { NavBar, type NavBarProps } from './NavBar';

export interface AdaptiveNavBarProps
  extends Pick<LargeNavBarProps, 'scrollTop' | 'position' | 'bottomComponent' | 'onPress' | 'hitSlop'>,
    Pick<NavBarProps, 'hideBackButton' | 'titleProps' | 'subtitleProps'> {
  /** Without it there is no bar. */
  navBarTitle?: NavBarProps['children'];
  /** Only in the plain bar. */
  navBarSubtitle?: NavBarProps['subtitle'];
  navBarRight?: NavBarProps['rightContent'];
  isLargeNavBar?: boolean;
}

/** The large bar where it is asked for; a tablet gets the plain one instead, and like it without a back button. */
export function AdaptiveNavBar(props: AdaptiveNavBarProps) {
  const { navBarTitle, navBarSubtitle, navBarRight, isLargeNavBar = true, hideBackButton, ...bar } = props;
  if (!navBarTitle) return null;

  return isLargeNavBar && !IsTablet ? (
    <LargeNavBar {...bar} rightContent={navBarRight}>
      {navBarTitle}
    </LargeNavBar>
  ) : (
    <NavBar
      {...bar}
      rightContent={navBarRight}
      subtitle={navBarSubtitle}
      hideBackButton={hideBackButton || isLargeNavBar}
    >
      {navBarTitle}
    </NavBar>
  );
}
