/*
 * Puts a checkbox in the value slot of a `ListItem`. The row and the box share one pressed flag,
 * so the box can follow a press on the row.
 */
import { isString } from '@verdane/uikit';
import { memo } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { Checkbox, CheckboxView } from '../Checkbox';
import { useTheme } from '../theme/ThemeProvider';
import { ListItem, type ListItemProps } from './ListItem';

interface ListItemWithCheckboxProps extends ListItemProps {
  onChange?: () => void;
}

export const ListItemWithCheckbox = memo(function ListItemWithCheckbox(props: ListItemWithCheckboxProps) {
  const { checked = false, onChange, onPress, ...item } = props;
  const { colors } = useTheme();
  const ownFlag = useSharedValue(false);
  const isPressed = item.isPressedSharedValue ?? ownFlag;
  // The caller's props may replace the underlay colour, but the flag comes last so that the row
  // and the box can't end up with different ones.
  const row = { underlayColor: colors.backgroundSecondary, ...item, isPressedSharedValue: isPressed };
  const box = { checked, isPressedListItem: isPressed };

  // Without an action of its own, the whole row is the checkbox.
  if (!onPress) {
    return (
      <ListItem
        {...row}
        role="checkbox"
        checked={checked}
        onPress={onChange}
        value={<CheckboxView {...box} />}
      />
    );
  }
  // The separate checkbox has to be named for screen readers, and only a plain text title can
  // serve as that name.
  const label = isString(item.title) ? item.title : undefined;
  return (
    <ListItem
      {...row}
      onPress={onPress}
      value={<Checkbox {...box} accessibilityLabel={label} disabled={item.disabled} onChange={onChange} />}
    />
  );
});
