/*
 * Lays out a modal with an optional icon, a centred title and a description, followed by whatever
 * the caller passes as children. It holds no state and has no handlers of its own, so any action
 * has to come from those children.
 */
import { Modal, Spacer, Steezy, Text, View } from '@verdane/uikit';
import type { ReactNode } from 'react';

interface NoticeSheetProps {
  /**
   * Without an icon its wrapper is left out too, so no empty margin stays above the title.
   */
  icon?: ReactNode;
  title: string;
  description: string;
  alternateBackground?: boolean;
  /** Buttons, and whatever else follows the texts. */
  children: ReactNode;
}

/** A small sheet that explains one thing. */
export function NoticeSheet({ icon, title, description, alternateBackground, children }: NoticeSheetProps) {
  return (
    <Modal alternateBackground={alternateBackground}>
      <Modal.Header />
      <Modal.Content safeArea>
        <View style={styles.texts}>
          {icon && <View style={styles.icon}>{icon}</View>}
          <Text role="heading" type="h2" textAlign="center">
            {title}
          </Text>
          <Spacer y={4} />
          <Text color="textSecondary" textAlign="center">
            {description}
          </Text>
        </View>
        <View style={styles.rest}>{children}</View>
      </Modal.Content>
    </Modal>
  );
}

const styles = Steezy.create({
  texts: { alignItems: 'center', paddingTop: 48, paddingHorizontal: 32, paddingBottom: 16 },
  icon: { marginBottom: 16 },
  rest: { gap: 16, paddingHorizontal: 16, paddingVertical: 16 },
});
