import { Button, Modal, Spacer, Steezy, View } from '@verdane/uikit';
import { useNavigation } from '@/navigation/useNavigation';
import { DevSheetPaths } from './routes';

export function DevShortSheet({ title }: { title: string }) {
  const nav = useNavigation();
  return (
    <Modal>
      <Modal.Header title={title} />
      <Modal.Content safeArea>
        <View style={styles.buttons}>
          <Button
            title="Replace it"
            onPress={() => nav.replaceModal(DevSheetPaths.Short, { title: `In place of ${title}` })}
          />
          <Spacer y={16} />
          <Button
            color="secondary"
            title="Open another above"
            onPress={() => nav.openModal(DevSheetPaths.Short, { title: `Above ${title}` })}
          />
        </View>
      </Modal.Content>
    </Modal>
  );
}

const styles = Steezy.create({ buttons: { paddingHorizontal: 16, paddingVertical: 16 } });
