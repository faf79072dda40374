/*
 * Shows a titled row with a switch; `onChange` gets no new value by its type, so the caller has to
 * flip `value` itself.
 */
import { List, Switch } from '@verdane/uikit';

interface SwitchRowProps {
  title: string;
  value: boolean;
  onChange(): void;
}

/** The row and its switch do the same. */
export function SwitchRow({ title, value, onChange }: SwitchRowProps) {
  return (
    <List.Item
      title={title}
      rightContent={<Switch accessibilityLabel={title} value={value} onChange={onChange} />}
      hasPressableChildren
      onPress={onChange}
    />
  );
}
