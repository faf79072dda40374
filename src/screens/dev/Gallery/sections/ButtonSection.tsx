/*
 * Draws the button in each listed colour, then in other sizes and layouts, and ends with a row of
 * loaders. It holds no state and gives no button a press handler, so a press changes nothing in
 * the section. Each colour fills one row with the plain, disabled and loading looks side by side.
 */
import { Button, Loader, Spacer, Steezy, View } from '@verdane/uikit';

/**
 * The names double as React keys and visible titles, so they must stay unique.
 */
const colors = ['primary', 'secondary', 'orange', 'tertiary', 'green', 'greenTransparent', 'tether'] as const;
/**
 * The sizes icon and withSubtitle are drawn by hand below, because they take props that this loop
 * doesn't pass.
 */
const sizes = ['medium', 'small', 'header'] as const;
const loaders = ['xsmall', 'small', 'medium', 'large', 'xlarge'] as const;

export function ButtonSection() {
  return (
    <>
      {colors.map((color) => (
        <View key={color} style={styles.row}>
          <Button size="small" color={color} title={color} />
          <Spacer x={8} />
          <Button size="small" color={color} title="Disabled" disabled />
          <Spacer x={8} />
          <Button size="small" color={color} title="Loading" loading />
        </View>
      ))}
      <Button title="Large" icon="ic-chevron-right-16" />
      <Button size="withSubtitle" color="secondary" title="With subtitle" subtitle="Second line" indentTop />
      <Button title="A title that is far too long for one line of a button" indentTop={8} loading={false} />
      <View style={styles.row}>
        {sizes.map((size) => (
          <View key={size} style={styles.cell}>
            <Button size={size} title={size} />
          </View>
        ))}
        <Button size="icon" color="secondary" icon="ic-plus-16" accessibilityLabel="Add" />
      </View>
      <Button size="small" color="secondary" title="With an icon" icon="ic-chevron-down-16" />
      <View style={styles.row}>
        {loaders.map((size) => (
          <View key={size} style={styles.cell}>
            <Loader size={size} />
          </View>
        ))}
      </View>
    </>
  );
}

const styles = Steezy.create({
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: 8 },
  cell: { marginRight: 8 },
});
