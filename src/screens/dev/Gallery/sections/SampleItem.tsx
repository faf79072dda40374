/*
 * Pairs a list row with a modal: a press on the row opens it, and the sample inside closes it
 * through the onClose it is given.
 */
import { List, Steezy, View } from '@verdane/uikit';
import { type ComponentType, useState } from 'react';
import { Modal } from 'react-native';

interface SampleItemProps {
  title: string;
  Sample: ComponentType<{ onClose: () => void }>;
}

/** A row that opens a whole page, in the theme chosen for the gallery. */
export function SampleItem({ title, Sample }: SampleItemProps) {
  // The sample is mounted only while this is true, so each opening starts it with fresh state.
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <List.Item title={title} chevron onPress={() => setOpen(true)} />
      <Modal visible={isOpen} onRequestClose={close}>
        <View style={styles.page}>{isOpen && <Sample onClose={close} />}</View>
      </Modal>
    </>
  );
}

const styles = Steezy.create(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.backgroundPage },
}));
