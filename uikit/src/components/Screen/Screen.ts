import { ScreenContent } from './containers/ScreenContent';
import { ScreenHeaderIndent } from './containers/ScreenHeaderIndent';
import { ScreenScrollList } from './containers/ScreenScrollList';
import { ScreenScrollView } from './containers/ScreenScrollView';
import { ScreenSectionList } from './containers/ScreenSectionList';
import { ScreenButtonContainer, ScreenButtonSpacer } from './containers/screen-buttons';
import { ScreenHeader } from './headers/ScreenHeader';
import { ScreenLargeHeader } from './headers/ScreenLargeHeader';
import { ScreenFrame } from './ScreenFrame';

/** A page: a header, a body that usually scrolls, and sometimes buttons that float over it. */
export const Screen = Object.assign(ScreenFrame, {
  Header: ScreenHeader,
  LargeHeader: ScreenLargeHeader,
  ScrollView: ScreenScrollView,
  FlashList: ScreenScrollList,
  SectionList: ScreenSectionList,
  Content: ScreenContent,
  HeaderIndent: ScreenHeaderIndent,
  ButtonContainer: ScreenButtonContainer,
  ButtonSpacer: ScreenButtonSpacer,
});
