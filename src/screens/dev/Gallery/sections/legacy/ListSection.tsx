/*
 * Shows legacy list rows, with and without pictures of state: plain texts, a checkbox, a switch
 * and two pop-up selects. Each control has its own state, and a choice made in a pop-up shows in
 * the row or button that opens it.
 */
import { useState } from 'react';
import { Button, Icon, List, PopupSelect, Steezy, SwitchItem, Text, View } from '@/legacy-uikit';

const engines = ['First', 'Second', 'Third'];
/**
 * Gives Token 1 to Token 12, except that index 3, the fourth entry, has a long name to try the
 * pop-up's automatic width. The strings are their own keys through String, so they must differ
 * from each other.
 */
const tokens = Array.from({ length: 12 }, (_, index) =>
  index === 3 ? 'A token with a long name' : `Token ${index + 1}`,
);
/**
 * Both pop-ups draw their choices with this function; it sits outside the component and so stays
 * the same between renders.
 */
const drawChoice = (choice: string) => <Text variant="label1">{choice}</Text>;

export function ListSection() {
  const [engine, setEngine] = useState(engines[0]);
  // Index 9 is Token 10, so the selection starts far down a list whose height is capped at 240.
  const [token, setToken] = useState(tokens[9]);
  const [isOn, setOn] = useState(true);
  const [isChecked, setChecked] = useState(false);

  return (
    <>
      <List indent={false}>
        <PopupSelect
          items={engines}
          selected={engine}
          onChange={setEngine}
          keyExtractor={String}
          renderItem={drawChoice}
          width={176}
        >
          <List.Item title="Search" value={engine} />
        </PopupSelect>
        <List.Item
          title="Security"
          leftContent={<Icon name="ic-lock-28" color="accentPrimary" />}
          chevron
          onPress={() => {}}
        />
        <List.Item title="USD" label="US Dollar" checkmark />
        <List.Item
          title="A token with the longest name of all"
          subtitle="And a subtitle as long as that"
          value="1,234,567,890.12"
          subvalue="$ 2,469,135,780.24"
        />
        <List.ItemWithCheckbox
          title="I understand"
          checked={isChecked}
          onChange={() => setChecked(!isChecked)}
        />
        <SwitchItem
          title="Notifications"
          subtitle="When you receive TON, tokens and NFTs"
          value={isOn}
          onChange={setOn}
        />
      </List>
      <List indent={false} compact={false}>
        <List.Item title="Recipient" subtitle="wallet.ton" />
        <List.Item title="Fee" subtitle="0.0055 TON" />
      </List>
      <View style={styles.centered}>
        <PopupSelect
          asFullWindowOverlay
          autoWidth
          anchor="top-center"
          maxHeight={240}
          items={tokens}
          selected={token}
          onChange={setToken}
          keyExtractor={String}
          renderItem={drawChoice}
        >
          <Button size="small" mode="secondary">
            {token}
          </Button>
        </PopupSelect>
      </View>
    </>
  );
}

const styles = Steezy.create({ centered: { alignItems: 'center' } });
