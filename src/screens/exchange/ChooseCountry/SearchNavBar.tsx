/*
 * Shows the title and the search field above the list of countries, and drops the title while a
 * search is on. It keeps no search state: text and focus are reported to the parent, which answers
 * with searchActive. The border below follows the list's offset through an animated style.
 */
import { SearchInput, Steezy, Text, type TextInputRef, TouchableOpacity, View } from '@verdane/uikit';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { LinearTransition, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/translator';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { useTheme } from '@/legacy-uikit/theme/ThemeProvider';
import { hairline, isIOS, ns } from '@/utils/appearance/scaling';

/**
 * How long the field takes to slide to its new place when the title goes or returns.
 */
const MOTION_MS = 200;

interface SearchNavBarProps {
  /** The offset of the list below. */
  scrollY: SharedValue<number>;
  value: string;
  onChangeText(text: string): void;
  searchActive: boolean;
  setSearchFocused(isFocused: boolean): void;
}

/** A title that makes room while the user searches. */
export function SearchNavBar(props: SearchNavBarProps) {
  const { scrollY, value, onChangeText, searchActive, setSearchFocused } = props;
  const field = useRef<TextInputRef>(null);
  // Read outside the animated style, which then captures a plain colour.
  const { border } = useTheme().colors;
  // An iOS modal starts below the status bar.
  const top = useSafeAreaInsets().top * Number(!isIOS);
  // Follows the shared value without a render. At the top, or pulled below it with a negative
  // offset, the line is transparent.
  const line = useAnimatedStyle(() => ({ borderBottomColor: scrollY.value > 0 ? border : 'transparent' }));

  // Both steps are needed, as the parent counts either text or focus as searching. Blurring
  // reaches it through onBlur.
  const cancel = () => {
    onChangeText('');
    field.current?.blur();
  };

  // Without the title, a spacer keeps the field clear of the top: just the scaled 16 on iOS, with
  // the status bar's inset added elsewhere.
  return (
    <Animated.View style={[styles.bar, line]}>
      {searchActive ? (
        <View style={{ height: top + ns(16) }} />
      ) : (
        <NavBar isModal isClosedButton hideBackButton forceBigTitle>
          {t('choose_country.title')}
        </NavBar>
      )}
      <Animated.View layout={LinearTransition.duration(MOTION_MS)} style={styles.row}>
        <SearchInput
          ref={field}
          value={value}
          onChangeText={onChangeText}
          onFocus={() => setSearchFocused(true)}
          onBlur={() => setSearchFocused(false)}
        />
        {searchActive && (
          <TouchableOpacity accessibilityRole="button" style={cancelStyles.button} onPress={cancel}>
            <Text type="label1" color="accentBlue">
              {t('choose_country.cancel')}
            </Text>
          </TouchableOpacity>
        )}
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The border's width stays constant and only its colour changes, so the content doesn't shift when
 * scrolling starts.
 */
const styles = StyleSheet.create({
  bar: { borderBottomWidth: hairline },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: ns(16), paddingBottom: ns(16) },
});

const cancelStyles = Steezy.create({ button: { paddingLeft: 16, paddingVertical: 12 } });
