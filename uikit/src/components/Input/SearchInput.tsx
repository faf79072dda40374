/*
 * Draws a rounded search field with a magnifier at its left end and a clear button at its right
 * end. The text belongs to the caller: typing and clearing both go out through `onChangeText`, and
 * the field changes when a new `value` comes back. The clear button stays mounted and is made
 * transparent, untouchable, disabled and hidden from screen readers while the value is empty.
 */
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { textField } from '@/platform/views/text-field';
import { Steezy } from '../../steezy/steezy';
import { useTheme } from '../../theme/ThemeProvider';
import { Icon } from '../Icon/Icon';
import { Font } from '../Text/typography';
import { View } from '../View/View';
import { ClearButton } from './ClearButton';
import { TextInput, type TextInputProps } from './TextInput';

export interface SearchInputProps extends TextInputProps {
  value: string;
  onChangeText: (text: string) => void;
}

/**
 * Props are spread after the defaults, so a caller can replace any of them, while `style` is
 * merged instead. The label falls back in the same way as the visible placeholder, which keeps the
 * two alike when a caller passes its own.
 */
export const SearchInput = memo(function SearchInput(props: SearchInputProps) {
  const { textSecondary, accentBlue } = useTheme();
  const isEmpty = props.value === '';
  const placeholder = t('choose_country.search');

  return (
    <View {...textField.keepsFocus} style={styles.box}>
      <TextInput
        placeholder={placeholder}
        accessibilityLabel={props.placeholder ?? placeholder}
        placeholderTextColor={textSecondary}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="go"
        selectTextOnFocus
        selectionColor={accentBlue}
        {...props}
        style={[styles.field, props.style]}
      />
      <View style={styles.magnifier}>
        <Icon name="ic-magnifying-glass-16" color="iconSecondary" />
      </View>
      <View style={[styles.clearLayer, isEmpty && styles.hidden]} aria-hidden={isEmpty}>
        <ClearButton disabled={isEmpty} onPress={() => props.onChangeText('')} />
      </View>
    </View>
  );
});

/**
 * The side paddings of 44 and 48 keep the text from running under the magnifier and the clear
 * button, which are positioned over the field.
 */
const styles = Steezy.create(({ colors }) => ({
  box: { flexGrow: 1, flexShrink: 1, height: 48 },
  field: {
    height: 48,
    paddingLeft: 44,
    paddingRight: 48,
    borderRadius: 16,
    fontSize: 16,
    fontFamily: Font.Regular,
    color: colors.textPrimary,
    backgroundColor: colors.backgroundContent,
  },
  magnifier: {
    position: 'absolute',
    top: 0,
    left: 16,
    bottom: 0,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  clearLayer: { position: 'absolute', top: 0, right: 0, bottom: 0, flexDirection: 'row' },
  hidden: { opacity: 0, pointerEvents: 'none' },
}));
