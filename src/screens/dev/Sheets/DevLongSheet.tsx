/*
 * Shows a sheet with 30 rows, enough to need scrolling, between a header and a footer.
 */
import { Button, List, ListItem, Modal, Steezy, View } from '@verdane/uikit';
import { useNavigation } from '@/navigation/useNavigation';

const rows = Array.from({ length: 30 }, (_, index) => `Row ${index + 1}`);

export function DevLongSheet() {
  const nav = useNavigation();
  // The footer is a sibling of the scroll view, not its last child, so Done does not scroll away
  // with the rows.
  return (
    <Modal>
      <Modal.Header title="A long sheet" subtitle="with a footer" />
      <Modal.ScrollView>
        <List>
          {rows.map((row) => (
            <ListItem key={row} title={row} />
          ))}
        </List>
      </Modal.ScrollView>
      <Modal.Footer>
        <View style={styles.footer}>
          <Button title="Done" onPress={nav.goBack} />
        </View>
      </Modal.Footer>
    </Modal>
  );
}

const styles = Steezy.create({ footer: { paddingHorizontal: 16, paddingVertical: 16 } });
