/*
 * Wraps a screen's content in a scroll provider and attaches the header and scroll containers as
 * static members. Rendered inside `Screen`, they share one scroll position through context, so the
 * caller does not have to pass it along.
 */
import { Steezy, View } from '@verdane/uikit';
import { memo, type ReactNode } from 'react';
import { ScreenScrollList, ScreenScrollView } from './containers';
import { ScreenHeader } from './ScreenHeader';
import { ScreenScrollProvider } from './screen-scroll';

const ScreenContainer = memo(function ScreenContainer({ children }: { children?: ReactNode }) {
  return (
    <ScreenScrollProvider>
      <View style={styles.screen}>{children}</View>
    </ScreenScrollProvider>
  );
});

/** A screen whose header follows the scroll of its content. */
export const Screen = Object.assign(ScreenContainer, {
  Header: ScreenHeader,
  ScrollView: ScreenScrollView,
  FlashList: ScreenScrollList,
});

const styles = Steezy.create({ screen: { flex: 1 } });
