import { TextInput } from '../Input/TextInput';
import { createModalComponent } from './createModalComponent';
import { ScreenModal } from './screen/ScreenModal';
import { ScreenModalHeader } from './screen/ScreenModalHeader';
import { ScreenModalContent, ScreenModalFooter, ScreenModalScrollView } from './screen/screen-parts';
import { SheetModal } from './sheet/SheetModal';
import { SheetModalContent } from './sheet/SheetModalContent';
import { SheetModalFooter } from './sheet/SheetModalFooter';
import { SheetModalHeader } from './sheet/SheetModalHeader';
import { SheetModalInput } from './sheet/SheetModalInput';
import { SheetModalScrollView } from './sheet/SheetModalScrollView';

/** Modal content that becomes a bottom sheet or a page, as the route that shows it wants. */
export const Modal = Object.assign(createModalComponent({ screen: ScreenModal, sheet: SheetModal }), {
  Header: createModalComponent({ screen: ScreenModalHeader, sheet: SheetModalHeader }),
  Content: createModalComponent({ screen: ScreenModalContent, sheet: SheetModalContent }),
  ScrollView: createModalComponent({ screen: ScreenModalScrollView, sheet: SheetModalScrollView }),
  Footer: createModalComponent({ screen: ScreenModalFooter, sheet: SheetModalFooter }),
  Input: createModalComponent({ screen: TextInput, sheet: SheetModalInput }),
});
