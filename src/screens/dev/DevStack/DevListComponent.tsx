/*
 * Shows the older List with plain rows, a row with all its texts filled in, and a checkbox row, to
 * judge their look by eye.
 */
import { useState } from 'react';
import { List } from '@/legacy-uikit/List/List';
import { Screen } from '@/legacy-uikit/Screen/Screen';
import { DevScreen } from './DevScreen';

export function DevListComponent() {
  // Held by this page alone: ticking the box changes no real notification setting.
  const [isAllowed, setAllowed] = useState(false);
  return (
    <DevScreen title="UI Kit & other">
      <Screen.ScrollView>
        <List indent={false} headerTitle="Test">
          <List.Item title="Test" />
          <List.Item title="Test" subtitle="Test" value="Value" subvalue="Subvalue" />
        </List>
        <List indent={false} headerTitle="ListItem with Checkbox">
          <List.ItemWithCheckbox
            title="Allow notifications"
            checked={isAllowed}
            onChange={() => setAllowed(!isAllowed)}
          />
        </List>
      </Screen.ScrollView>
    </DevScreen>
  );
}
