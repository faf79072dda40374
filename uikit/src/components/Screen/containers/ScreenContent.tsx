/*
 * Fills the room left on the screen by default and ends its content above the tab bar.
 */
import { type ComponentProps, memo } from 'react';
import { useBottomTabBarHeight } from '../../../ports/tab-bar';
import { View } from '../../View/View';

interface ScreenContentProps extends ComponentProps<typeof View> {
  flex?: boolean;
}

/** The body of a screen that doesn't scroll. */
export const ScreenContent = memo(function ScreenContent(props: ScreenContentProps) {
  const { flex = true, style, ...rest } = props;
  const paddingBottom = useBottomTabBarHeight();
  // The caller's style comes last and can override both the padding and the flex.
  return <View {...rest} style={[{ paddingBottom }, flex && fill, style]} />;
});

const fill = { flex: 1 };
