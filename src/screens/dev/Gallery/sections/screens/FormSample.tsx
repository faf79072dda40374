/*
 * Draws 20 rows under a gradient header, where the close button and Done both run the same
 * onClose.
 */
import { Button, List, ListItem, Screen, Text } from '@verdane/uikit';

const rows = Array.from({ length: 20 }, (_, index) => `Row ${index + 1}`);

/** A see-through header above the content, and buttons that float over its end. */
export function FormSample({ onClose }: { onClose: () => void }) {
  // HeaderIndent stays first and ButtonSpacer last in the scroll view: they leave room for the
  // header and the button drawn over it, so that neither the text nor Row 20 ends up covered.
  return (
    <Screen>
      <Screen.Header
        gradient
        title="Buttons"
        backButtonIcon="close"
        backButtonPosition="right"
        onBackPress={onClose}
      />
      <Screen.ScrollView indent>
        <Screen.HeaderIndent />
        <Text>The last row can be scrolled clear of the button.</Text>
        <List indent={false}>
          {rows.map((row) => (
            <ListItem key={row} title={row} />
          ))}
        </List>
        <Screen.ButtonSpacer />
      </Screen.ScrollView>
      <Screen.ButtonContainer keyboardAvoiding>
        <Button title="Done" onPress={onClose} />
      </Screen.ButtonContainer>
    </Screen>
  );
}
