/*
 * Shows switches, radio rows, groups of action buttons, battery icons and wallet icons. One
 * boolean drives the switches and the radios, so a change in any of them shows at once in the
 * others. A separate number fills the batteries and moves on with each press of the header switch
 * beside them.
 */
import {
  type ActionButtonItem,
  ActionButtons,
  AnimatedBatteryIcon,
  AnimatedBatterySize,
  DEFAULT_TOKEN_LOGO,
  HeaderSwitch,
  List,
  Radio,
  Steezy,
  Switch,
  View,
  WALLET_ICONS,
  WalletIcon,
} from '@verdane/uikit';
import { useState } from 'react';

/**
 * The groups below are cut from the front of this list, so the order decides who appears where: a
 * count of 3 gives Send, Receive and Scan, while the disabled Swap shows up only in the groups of
 * 5 and 6.
 */
const actions: ActionButtonItem[] = [
  { id: 'send', title: 'Send', icon: 'ic-arrow-up-outline-28', onPress() {} },
  { id: 'receive', title: 'Receive', icon: 'ic-arrow-down-outline-28', onPress() {} },
  { id: 'scan', title: 'Scan', icon: 'ic-qr-viewfinder-outline-28', onPress() {} },
  { id: 'swap', title: 'Swap', icon: 'ic-swap-horizontal-outline-28', onPress() {}, disabled: true },
  { id: 'buy', title: 'Buy & Sell', icon: 'ic-usd-outline-28', onPress() {} },
  { id: 'stake', title: 'Stake', icon: 'ic-staking-outline-28', onPress() {} },
];

const { Large, Small } = AnimatedBatterySize;

export function ControlSection() {
  // The On and Off rows set the value outright instead of toggling it, so pressing the selected
  // row again changes nothing. The row titled Neither reads the same value but can't set it.
  const [isOn, setOn] = useState(true);
  // Goes up by a quarter and starts over after full: 0.5, 0.75, 1, 0, 0.25. Quarters are exact in
  // floating point, so the sum lands on 1 exactly and the test for less than 1 holds no surprise.
  const [charge, setCharge] = useState(0.5);
  return (
    <>
      <List indent={false}>
        <List.Item
          title="Switch"
          rightContent={<Switch accessibilityLabel="Switch" value={isOn} onChange={setOn} />}
        />
        <List.Item
          title="Disabled"
          rightContent={<Switch accessibilityLabel="Disabled" value={isOn} onChange={setOn} disabled />}
        />
        {[true, false].map((choice) => (
          <List.Item
            key={String(choice)}
            role="radio"
            checked={choice === isOn}
            title={choice ? 'On' : 'Off'}
            leftContent={<Radio isSelected={choice === isOn} />}
            onPress={() => setOn(choice)}
          />
        ))}
        <List.Item title="Neither" leftContent={<Radio isSelected={isOn} disabled />} />
      </List>
      {[1, 2, 3, 5, 6].map((count) => (
        <ActionButtons key={count} buttons={actions.slice(0, count)} />
      ))}
      <View style={styles.row}>
        <HeaderSwitch
          icon={{ uri: DEFAULT_TOKEN_LOGO }}
          title="TON"
          onPress={() => setCharge(charge < 1 ? charge + 0.25 : 0)}
        />
        <AnimatedBatteryIcon size={Large} progress={charge} empty={false} emptyAccent={false} />
        <AnimatedBatteryIcon size={Large} empty emptyAccent />
        <AnimatedBatteryIcon size={Small} progress={charge} empty={false} emptyAccent={false} />
        <AnimatedBatteryIcon size={Small} empty emptyAccent={false} />
      </View>
      <View style={styles.icons}>
        {[...WALLET_ICONS, '😎', '🦄'].map((value) => (
          <WalletIcon key={value} value={value} size={24} color="accentGreen" emojiStyle={{ fontSize: 20 }} />
        ))}
      </View>
    </>
  );
}

const styles = Steezy.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 16 },
  icons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
