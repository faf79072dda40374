import { Modal, Spacer } from '@verdane/uikit';
import { PlaceholderNotice } from './PlaceholderNotice';

/** Stands for a bottom sheet that is not there yet. */
export function PlaceholderSheet() {
  return (
    <Modal>
      <Modal.Header />
      <Modal.Content safeArea>
        <Spacer y={48} />
        <PlaceholderNotice />
      </Modal.Content>
    </Modal>
  );
}
