/*
 * Draws as many text fields as asked, with a footer that closes the sheet. The inputs get no value
 * or handler, so Save keeps nothing.
 */
import { Button, Input, Modal, Steezy, View } from '@verdane/uikit';
import { useNavigation } from '@/navigation/useNavigation';

/** Text fields above a footer; without any, a sheet that has no content. */
export function DevFormSheet({ fieldCount }: { fieldCount: number }) {
  const nav = useNavigation();
  const labels = Array.from({ length: fieldCount }, (_, index) => `Field ${index + 1}`);
  // The comparison matters: fieldCount && would yield the number 0, which React Native can't draw
  // outside a Text. With 0 the sheet is just header and footer.
  return (
    <Modal>
      <Modal.Header title="A form" />
      {fieldCount > 0 && (
        <Modal.ScrollView>
          <View style={styles.fields}>
            {labels.map((label) => (
              <Input key={label} label={label} component={Modal.Input} indentBottom />
            ))}
          </View>
        </Modal.ScrollView>
      )}
      <Modal.Footer>
        <View style={styles.footer}>
          <Button title="Save" onPress={nav.goBack} />
        </View>
      </Modal.Footer>
    </Modal>
  );
}

const styles = Steezy.create({
  fields: { paddingHorizontal: 16 },
  footer: { paddingHorizontal: 16, paddingVertical: 16 },
});
