import { PagerViewFlatList } from './PagerViewFlatList';
import { PagerViewHeader } from './PagerViewHeader';
import { PagerViewPage } from './PagerViewPage';
import { PagerViewPages } from './PagerViewPages';
import { PagerViewProvider } from './PagerViewProvider';
import { PagerViewScrollView } from './PagerViewScrollView';
import { PagerViewTabBar } from './PagerViewTabBar';
import { PagerViewTabBarItem } from './PagerViewTabBarItem';

/** Pages to swipe through, below one header that collapses down to its tabs. */
export const PagerView = Object.assign(PagerViewProvider, {
  Header: PagerViewHeader,
  TabBar: PagerViewTabBar,
  TabBarItem: PagerViewTabBarItem,
  Pages: PagerViewPages,
  Page: PagerViewPage,
  ScrollView: PagerViewScrollView,
  FlatList: PagerViewFlatList,
});
