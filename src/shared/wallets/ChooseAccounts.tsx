/*
 * Shows accounts as rows with checkboxes and hands the keys of the ticked ones to the caller. The
 * selection lives in the screen as an array of keys; the rows keep no state and get `checked` and
 * `onPress` from it. The button is disabled while nothing is selected or the tap guard waits, and
 * shows that it is loading until the caller's promise settles.
 */
import { Button, List, Screen, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { useState } from 'react';
import { t } from '@/i18n/translator';
import { CheckboxView } from '@/legacy-uikit/Checkbox';
import { Tag } from '@/legacy-uikit/Tag';
import { StepHeading } from '@/shared/components/StepHeading';
import { faint, useTapGuard } from '@/shared/signing/useTapGuard';

export interface AccountChoice<Key> {
  /**
   * Tells the rows apart both for React and in the selection, so it must be unique among the
   * choices.
   */
  key: Key;
  address: string;
  tag?: string;
  holdings: string;
  /** It is a wallet already, and can't be chosen. */
  isAdded?: boolean;
}

interface ChooseAccountsProps<Key> {
  choices: AccountChoice<Key>[];
  preselected?: Key[];
  /** Gets the chosen keys, and reports its own failures. */
  onContinue(chosen: Key[]): Promise<void>;
}

/** A screen with the accounts of a key or a device, to add some of them as wallets. */
export function ChooseAccounts<Key extends string | number>(props: ChooseAccountsProps<Key>) {
  const { choices, preselected = [], onContinue } = props;
  // `preselected` counts at the first render only; a later change of the prop leaves the ticks as
  // they are.
  const [selected, setSelected] = useState(preselected);
  const [isLoading, setLoading] = useState(false);
  const isWaiting = useTapGuard();

  // Works from the latest array, so quick presses don't undo each other. With [1, 2], pressing 3
  // gives [1, 2, 3], and pressing 1 then gives [2, 3]: the caller gets keys in the order of
  // ticking, not of the list.
  const toggle = (key: Key) =>
    setSelected((keys) => (keys.includes(key) ? keys.filter((other) => other !== key) : [...keys, key]));

  async function addSelected() {
    setLoading(true);
    // A failure has been reported by the caller, so the rejection is dropped. Without the catch
    // the next line would be skipped, and the button would go on loading.
    await onContinue(selected).catch(() => {});
    setLoading(false);
  }

  return (
    <Screen>
      <Screen.Header gradient />
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <Screen.HeaderIndent />
        <Spacer y={24} />
        <StepHeading title={t('choose_wallets.title')} caption={t('choose_wallets.subtitle')} />
        <Spacer y={32} />
        <List indent={false}>
          {choices.map(({ key, ...choice }) => (
            <AccountRow key={key} {...choice} checked={selected.includes(key)} onPress={() => toggle(key)} />
          ))}
        </List>
        <Screen.ButtonSpacer />
      </Screen.ScrollView>
      <Screen.ButtonContainer>
        <Button
          title={t('continue')}
          disabled={selected.length === 0 || isWaiting}
          style={isWaiting && faint}
          loading={isLoading}
          onPress={addSelected}
        />
      </Screen.ButtonContainer>
    </Screen>
  );
}

/**
 * React keeps `key` for itself and never passes it on as a prop, so the row doesn't ask for it.
 */
interface AccountRowProps extends Omit<AccountChoice<unknown>, 'key'> {
  checked: boolean;
  onPress(): void;
}

function AccountRow({ address, tag, holdings, isAdded, checked, onPress }: AccountRowProps) {
  return (
    <List.Item
      role="checkbox"
      checked={checked}
      disabled={isAdded}
      title={
        <View style={styles.title}>
          <Text type="label1">{address}</Text>
          {tag && <Tag type="positive">{tag}</Tag>}
        </View>
      }
      subtitle={isAdded ? `${holdings} · ${t('choose_wallets.already_added')}` : holdings}
      rightContent={
        <View style={isAdded && styles.added}>
          <CheckboxView checked={checked} />
        </View>
      }
      onPress={onPress}
    />
  );
}

const styles = Steezy.create({
  content: { paddingHorizontal: 32 },
  title: { flexDirection: 'row', alignItems: 'center' },
  added: { opacity: 0.48 },
});
