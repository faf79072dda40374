import { Button, List, Modal, Spacer, Steezy, TextTypes, useTheme, View } from '@verdane/uikit';
import { AppStackRouteNames } from '@/navigation/routes/names';
import { useNavigation } from '@/navigation/useNavigation';
import { DevSheetPaths } from './routes';

export function DevShortSheet({ title }: { title: string }) {
  const nav = useNavigation();
  const { textPrimary, textSecondary } = useTheme();
  return (
    <Modal blurOnBackgroundPress>
      <Modal.Header title={title} />
      <Modal.Content safeArea>
        <List>
          <Modal.Input
            placeholder="A text field"
            placeholderTextColor={textSecondary}
            style={[TextTypes.body1, field, { color: textPrimary }]}
          />
        </List>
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
          <Spacer y={16} />
          <Button color="secondary" title="Open a screen" navigate={AppStackRouteNames.Send} />
        </View>
      </Modal.Content>
    </Modal>
  );
}

const field = { padding: 16 };

const styles = Steezy.create({ buttons: { paddingHorizontal: 16, paddingBottom: 16 } });
