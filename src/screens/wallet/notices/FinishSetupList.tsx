/*
 * Draws the setup checklist as a header and a list of rows. The hook decides which items exist and
 * what a press does; the code here turns an item into one of three rows: with a switch, with a
 * button, or with a chevron. The header offers a way to dismiss the list once the hook permits it.
 */
import { Button, Haptics, List, Switch, View } from '@verdane/uikit';
import { memo } from 'react';
import { t } from '@/i18n/translator';
import type { Wallet } from '@/wallet/Wallet';
import { NoticeRow } from './NoticeRow';
import { type SetupItem, useSetupChecklist } from './useSetupChecklist';

/** What a new wallet still lacks. Key it by the wallet: it remembers what was open when it mounted. */
export const FinishSetupList = memo(function FinishSetupList({ wallet }: { wallet: Wallet }) {
  const { items, canDismiss, dismiss } = useSetupChecklist(wallet);
  if (items.length === 0) return null;

  return (
    <View>
      <List.Header
        title={t('finish_setup.header_title')}
        titleTextType="label1"
        rightContent={
          canDismiss && (
            <Button title={t('finish_setup.done_button')} color="secondary" size="header" onPress={dismiss} />
          )
        }
      />
      <List indent={false}>
        {items.map((item) => (
          <SetupRow key={item.type} item={item} />
        ))}
      </List>
    </View>
  );
});

/**
 * The kind of row follows from the optional fields of the item, and a switch goes before a button.
 */
function SetupRow({ item }: { item: SetupItem }) {
  const { iconName, iconColor, title, button, onPress } = item;
  const row = { iconName, iconColor, title, onPress };

  // Compared with undefined because false is a switch that is off; a plain truth test would turn
  // that row into one with a chevron.
  if (item.switch !== undefined) {
    const toggle = () => {
      Haptics.impactLight();
      onPress();
    };
    // The switch calls onPress directly, while a press on the row beside it goes through toggle,
    // which adds the haptic tap.
    const control = <Switch accessibilityLabel={title} value={item.switch} onChange={onPress} />;
    // onPress has to follow the spread, or the one in row would replace toggle.
    return <NoticeRow {...row} onPress={toggle} rightContent={control} />;
  }
  if (button) {
    const control = <Button title={button} color="tertiary" size="small" onPress={onPress} />;
    return <NoticeRow {...row} rightContent={control} />;
  }
  return <NoticeRow {...row} chevron />;
}
