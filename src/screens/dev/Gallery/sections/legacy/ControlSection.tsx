/*
 * Shows the legacy text variants, button modes and sizes, loaders, icons and a checkbox. The
 * checkbox is the only part with state: it shows or hides the text beside it through a fade.
 */
import { useState } from 'react';
import {
  Button,
  Checkbox,
  Icon,
  Loader,
  Steezy,
  Text,
  TransitionOpacity,
  textVariants,
  View,
} from '@/legacy-uikit';

/**
 * Object.keys returns plain strings, so the cast restores the names that the variant prop accepts.
 * Reading them from the kit makes a new variant appear here without an edit.
 */
const variants = Object.keys(textVariants) as (keyof typeof textVariants)[];
/**
 * Modes are compared at one size, and the sizes below in one mode, so that only one thing differs
 * within each loop.
 */
const modes = ['primary', 'secondary', 'tertiary', 'primary_red', 'light'] as const;
const sizes = ['navbar_small', 'small', 'medium_rounded', 'large_rounded'] as const;

export function ControlSection() {
  // Starts as true, so the fading text is visible at first and the first press hides it.
  const [isChecked, setChecked] = useState(true);
  return (
    <View style={styles.column}>
      <View style={styles.row}>
        {variants.map((variant) => (
          <Text key={variant} variant={variant}>
            {variant}
          </Text>
        ))}
      </View>
      <View style={styles.row}>
        {modes.map((mode) => (
          <Button key={mode} size="small" mode={mode}>{`Mode ${mode}`}</Button>
        ))}
        {sizes.map((size) => (
          <Button key={size} size={size} mode="secondary">
            {size}
          </Button>
        ))}
      </View>
      <Button>Confirm and send 1,234,567,890.123456789 TON right now</Button>
      <Button disabled>Disabled</Button>
      <Button isLoading mode="secondary">
        Busy
      </Button>
      <View style={styles.row}>
        <Loader size="small" />
        <Loader />
        <Loader size="large" color="accentPrimary" />
        <Icon name="ic-update-28" />
        <Icon name="ic-fire-badge-32" colorless />
        <Checkbox
          accessibilityLabel="Show the text"
          checked={isChecked}
          onChange={() => setChecked(!isChecked)}
        />
        <TransitionOpacity isVisible={isChecked}>
          <Text color="accentPositive">Fades</Text>
        </TransitionOpacity>
      </View>
    </View>
  );
}

const styles = Steezy.create({
  column: { gap: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});
