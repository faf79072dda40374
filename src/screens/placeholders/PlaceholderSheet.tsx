import { useRoute } from '@react-navigation/native';
import { Modal, Steezy, Text, View } from '@verdane/uikit';

/** Stands for a bottom sheet that is not there yet. */
export function PlaceholderSheet() {
  const { name } = useRoute();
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
