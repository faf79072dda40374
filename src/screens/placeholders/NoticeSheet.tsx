/*
 * Shows the placeholder notice in a bottom sheet, with its content inside the safe area.
 */
import { Modal, Spacer } from '@verdane/uikit';
import { PlaceholderNotice } from './PlaceholderNotice';

export function NoticeSheet() {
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
