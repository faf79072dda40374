import { Modal, Steezy, Text, View } from '@verdane/uikit';
import { usePlaceholder } from './usePlaceholder';

/** Stands for a bottom sheet that is not there yet. */
export function PlaceholderSheet() {
  const name = usePlaceholder();
  return (
    <Modal>
      <Modal.Header title={name} />
      <Modal.Content safeArea>
        <View style={styles.content}>
          <Text color="textSecondary">{name}</Text>
        </View>
      </Modal.Content>
    </Modal>
  );
}

const styles = Steezy.create({ content: { paddingHorizontal: 16, paddingBottom: 32 } });
