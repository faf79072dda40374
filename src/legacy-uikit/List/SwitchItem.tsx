import { Steezy, Switch, View } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { Highlight } from '../Highlight';
import { Text } from '../Text';

/** The widest system switch, with the gap before it. */
const SWITCH_ROOM = 51 + 16;

interface SwitchItemProps {
  icon?: ReactNode;
  title: string;
  subtitle?: string;
  value: boolean;
  onChange: (value: boolean) => void;
  /** Called before `onChange` when the row, not its switch, is pressed. */
  onRowPress?: () => void;
  disabled?: boolean;
}

export function SwitchItem({
  icon,
  title,
  subtitle,
  value,
  onChange,
  onRowPress,
  disabled,
}: SwitchItemProps) {
  const toggle = () => onChange(!value);
  const handleRowPress = () => {
    onRowPress?.();
    toggle();
  };

  // The switch lies over the row, not in it: one flip must not count as a press on the row too.
  return (
    <View>
      <Highlight accessible={false} accessibilityRole="none" isDisabled={disabled} onPress={handleRowPress}>
        <View style={styles.row}>
          {icon}
          <View style={styles.texts}>
            <Text variant="label1" numberOfLines={2}>
              {title}
            </Text>
            {!!subtitle && (
              <Text variant="body2" color="foregroundSecondary">
                {subtitle}
              </Text>
            )}
          </View>
        </View>
      </Highlight>
      <View style={styles.switch}>
        <Switch accessibilityLabel={title} value={value} disabled={disabled} onChange={toggle} />
      </View>
    </View>
  );
}

const styles = Steezy.create({
  // Unlike `padding`, these scale with the screen, as in the other rows.
  row: { paddingHorizontal: 16, paddingVertical: 16, flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, marginEnd: SWITCH_ROOM },
  switch: {
    position: 'absolute',
    top: 0,
    right: 16,
    bottom: 0,
    zIndex: 4,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
});
