import { Button, Haptics, Icon, List, Steezy, Switch, Text, useTheme, View } from '@verdane/uikit';
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { convertHexToRGBA } from '@/utils/colors';
import type { Wallet } from '@/wallet/Wallet';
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

function SetupRow({ item }: { item: SetupItem }) {
  const { iconName, iconColor, title, button, onPress } = item;
  const tint = convertHexToRGBA(useTheme()[iconColor], 0.12);
  const isSwitch = item.switch !== undefined;

  const pressRow = () => {
    if (isSwitch) Haptics.impactLight();
    onPress();
  };

  return (
    <List.Item
      onPress={pressRow}
      leftContent={
        <View style={[styles.icon, { backgroundColor: tint }]}>
          <Icon name={iconName} color={iconColor} />
        </View>
      }
      leftContentStyle={styles.left}
      title={
        <Text type="body2" numberOfLines={3}>
          {title}
        </Text>
      }
      rightContent={
        isSwitch ? (
          <Switch accessibilityLabel={title} value={!!item.switch} onChange={onPress} />
        ) : (
          button && <Button title={button} color="tertiary" size="small" onPress={onPress} />
        )
      }
      chevron={!isSwitch && !button}
    />
  );
}

const styles = Steezy.create({
  left: { alignSelf: 'center' },
  icon: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
