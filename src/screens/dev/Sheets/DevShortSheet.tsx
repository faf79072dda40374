/*
 * Shows a small sheet that can replace itself, open another above itself or lead to the send
 * screen. The same component is also registered as a page.
 */
import { Button, Input, Modal, Spacer, Steezy, View } from '@verdane/uikit';
import { AppStackRouteNames } from '@/navigation/routes/names';
import { useNavigation } from '@/navigation/useNavigation';
import { DevSheetPaths } from './routes';

export function DevShortSheet({ title }: { title: string }) {
  const nav = useNavigation();
  // Each step puts words before the current title, which makes the path visible: A sheet, replaced
  // and then covered, reads Above In place of A sheet.
  return (
    <Modal blurOnBackgroundPress>
      <Modal.Header title={title} />
      <Modal.Content safeArea>
        <View style={styles.content}>
          <Input label="A text field" component={Modal.Input} indentBottom />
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

const styles = Steezy.create({ content: { paddingHorizontal: 16, paddingBottom: 16 } });
