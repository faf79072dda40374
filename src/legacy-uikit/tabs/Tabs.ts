import { ScrollableTabsBar, TabsBar } from './TabsBar';
import { TabsContainer } from './TabsContainer';
import { TabsHeader } from './TabsHeader';
import { TabsPagerView, TabsSection } from './TabsPagerView';
import { TabsFlashList, TabsScrollView } from './tab-pages';

/** Pages side by side under one header that scrolls away: a `Header` with a bar, and a `PagerView` of `Section`s. */
export const Tabs = Object.assign(TabsContainer, {
  Bar: TabsBar,
  ScrollableBar: ScrollableTabsBar,
  Section: TabsSection,
  FlashList: TabsFlashList,
  ScrollView: TabsScrollView,
  Header: TabsHeader,
  PagerView: TabsPagerView,
});
