/*
 * Draws the controls at the right end of a text field: a done mark, paste and scan buttons for an
 * empty field, and a clear button for a focused field with text. The layers lie over one another
 * and stay mounted while their condition is off, so that their opacity can fade. A transparent
 * view would still catch touches, so touch and screen reader access are switched from `hasText`
 * and `isFocused` along with the look. The component holds no state: the parent supplies both
 * flags and the fading styles, and hears of presses through callbacks.
 */
import type { ComponentProps, ReactNode } from 'react';
import Animated from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { Steezy } from '../../steezy/steezy';
import { Icon } from '../Icon/Icon';
import { Text } from '../Text/Text';
import { TouchableOpacity } from '../TouchableOpacity/TouchableOpacity';
import { View } from '../View/View';
import { ClearButton } from './ClearButton';
import type { InputProps } from './types';

type LayerStyle = ComponentProps<typeof Animated.View>['style'];

/** Lies over the field's right end. */
function Layer(props: { isActive: boolean; style: LayerStyle; children: ReactNode }) {
  // With `none` a touch falls through to the layer or the field beneath. Opacity alone wouldn't do
  // that: a faded layer on top would swallow presses meant for the buttons below it.
  const pointerEvents = props.isActive ? 'auto' : 'none';
  return (
    <Animated.View
      aria-hidden={!props.isActive}
      style={[Steezy.useStyle(styles.layer), { pointerEvents }, props.style]}
    >
      {props.children}
    </Animated.View>
  );
}

type Choice =
  | 'withDonemark'
  | 'withPasteButton'
  | 'withNewPasteButton'
  | 'pasteButtonTitle'
  | 'withScanButton'
  | 'onScanPress'
  | 'withClearButton';

interface InputButtonsProps extends Pick<InputProps, Choice> {
  hasText: boolean;
  isFocused: boolean;
  /** Fades of the buttons. */
  whileEmpty: LayerStyle;
  /**
   * Has to reach 0 whenever the text is empty or the focus is elsewhere, because the clear button
   * is disabled then and nothing else here hides it.
   */
  whileClearable: LayerStyle;
  onPastePress: () => void;
  onClearPress: () => void;
}

export function InputButtons(props: InputButtonsProps) {
  const { hasText, isFocused, onPastePress } = props;
  const { pasteButtonTitle = t('paste') } = props;
  // Text without focus leaves the right end to the done mark, and focus without text leaves it to
  // the paste and scan buttons.
  const isClearable = hasText && isFocused;

  return (
    <>
      {props.withDonemark && (
        <Layer isActive={false} style={{ opacity: isFocused ? 0 : 1 }}>
          <View style={styles.box}>
            <Icon name="ic-donemark-outline-28" color="accentGreen" />
          </View>
        </Layer>
      )}
      <Layer isActive={!hasText} style={props.whileEmpty}>
        {props.withPasteButton && (
          <TouchableOpacity disabled={hasText} onPress={onPastePress} style={styles.box}>
            <Text type="label1" color="textAccent">
              {pasteButtonTitle}
            </Text>
          </TouchableOpacity>
        )}
        {props.withNewPasteButton && (
          <View style={styles.box}>
            <TouchableOpacity disabled={hasText} onPress={onPastePress} style={styles.pill}>
              <Text type="label2" color="buttonTertiaryForeground">
                {pasteButtonTitle}
              </Text>
            </TouchableOpacity>
          </View>
        )}
        {props.withScanButton && (
          <TouchableOpacity
            accessibilityLabel={t('scan_qr_title')}
            disabled={hasText}
            onPress={props.onScanPress}
            style={[styles.box, styles.scanButton]}
          >
            <Icon name="ic-viewfinder-28" color="accentBlue" />
          </TouchableOpacity>
        )}
      </Layer>
      {props.withClearButton && (
        <Layer isActive={isClearable} style={props.whileClearable}>
          <ClearButton
            gestureHandler
            disabled={!isClearable}
            onPress={props.onClearPress}
            style={styles.clearButton}
          />
        </Layer>
      )}
    </>
  );
}

/**
 * Having no `left`, a layer is as wide as its buttons, and the rest of the field stays open to
 * touches. `scanButton` is listed after `box`, so its padding of 12.5 replaces 14.5.
 */
const styles = Steezy.create(({ colors }) => ({
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, flexDirection: 'row' },
  // Fills the height also where a touchable stands in a container of its own.
  box: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 14.5 },
  pill: {
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: colors.buttonTertiaryBackground,
  },
  scanButton: { paddingHorizontal: 12.5 },
  clearButton: { paddingHorizontal: 18.5 },
}));
