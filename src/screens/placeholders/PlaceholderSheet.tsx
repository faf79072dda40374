import { Modal, Steezy, Text, View } from '@verdane/uikit';
import type { SheetRouteParams } from '@/navigation/sheets/types';
import { useParams } from '@/navigation/useParams';

/** Stands for a bottom sheet that is not there yet. */
export function PlaceholderSheet() {
  const { path } = useParams<SheetRouteParams>();
  return (
    <Modal>
      <Modal.Header title={path} />
      <Modal.Content safeArea>
        <View style={styles.content}>
          <Text color="textSecondary">{path}</Text>
        </View>
      </Modal.Content>
    </Modal>
  );
}

const styles = Steezy.create({ content: { paddingHorizontal: 16, paddingBottom: 32 } });
