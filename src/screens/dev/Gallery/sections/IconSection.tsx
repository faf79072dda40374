/*
 * Draws a row of icons in one colour and, below it, a list of icon buttons without press handlers.
 */
import { Icon, IconButton, IconButtonList, type IconNames, Steezy, View } from '@verdane/uikit';

/**
 * Typing the list as IconNames makes the compiler reject a name the kit doesn't have. Each name is
 * also the React key, so none may be listed twice.
 */
const icons: IconNames[] = [
  'ic-copy-16',
  'ic-lock-28',
  'ic-ton-28',
  'ic-gear-32',
  'ic-delete-36',
  'ic-logo-48',
];

export function IconSection() {
  return (
    <>
      <View style={styles.row}>
        {icons.map((name) => (
          <Icon key={name} name={name} color="accentBlue" />
        ))}
      </View>
      <IconButtonList>
        <IconButton iconName="ic-arrow-up-28" title="Send" />
        <IconButton iconName="ic-arrow-down-28" title="Receive" />
        <IconButton iconName="ic-swap-horizontal-28" title="Swap" />
      </IconButtonList>
    </>
  );
}

const styles = Steezy.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 16 },
});
