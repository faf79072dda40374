import type { BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import { useEffect } from 'react';
import { systemBars } from '@/platform/system/system-bars';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { corners } from '../../steezy/corners';
import { useTheme } from '../../theme/ThemeProvider';
import { Modal } from '../Modal/Modal';
import { SheetModalBackdrop } from '../Modal/sheet/SheetModalBackdrop';
import { StoriesCard } from './StoriesCard';
import type { StoryItem } from './Story';

export interface StoriesViewProps {
  /** In the order in which they are shown. */
  items: StoryItem[];
  /** The last story has played to its end or has been tapped away. */
  onEnd?: () => void;
  /** Called once, whatever closed the stories. */
  onClose?: () => void;
}

/** Stories that play one after the other, in a sheet as high as the window. */
export function StoriesView({ items, onEnd, onClose }: StoriesViewProps) {
  useBlackNavigationBar();

  const handleUnmount = useEffectEvent(() => onClose?.());
  useEffect(() => () => handleUnmount(), []);

  return (
    <Modal backgroundStyle={background} backdropComponent={Backdrop} topInset={0}>
      <Modal.Content>
        <StoriesCard items={items} onEnd={onEnd} />
      </Modal.Content>
    </Modal>
  );
}

function useBlackNavigationBar() {
  const { constantBlack } = useTheme();
  useEffect(
    () =>
      systemBars.override({
        statusBar: 'light',
        navigationBar: { color: constantBlack, buttons: 'light' },
      }),
    [constantBlack],
  );
}

function Backdrop(props: BottomSheetBackdropProps) {
  return <SheetModalBackdrop {...props} opacity={1} />;
}

const background = { backgroundColor: 'transparent', borderRadius: corners.large };
