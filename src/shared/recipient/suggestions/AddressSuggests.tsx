/*
 * Shows suggestions as one rounded block in the order given. In a short list rows fade in and out
 * and glide to new places; presses go through the cells to the caller.
 */
import { Steezy, View } from '@verdane/uikit';
import { memo } from 'react';
import Animated, { FadeIn, FadeOut, LinearTransition, type SharedValue } from 'react-native-reanimated';
import type { SuggestedAddress } from '../types';
import { AddressSuggestCell } from './AddressSuggestCell';

const MOTION_MS = 250;
/**
 * Built once, so each render passes the same animation objects.
 */
const motion = {
  entering: FadeIn.duration(MOTION_MS),
  exiting: FadeOut.duration(MOTION_MS),
  layout: LinearTransition.duration(MOTION_MS),
};
/** Each row's animation costs, and all of them run when the screen closes. A longer list changes at once. */
const MAX_ANIMATED_ROWS = 30;

interface AddressSuggestsProps {
  /**
   * Type, address and name together make a row's key, so no two entries may share all three.
   * Renaming a favourite replaces its row.
   */
  addresses: SuggestedAddress[];
  cellsDisabled?: boolean;
  /** Open menus follow it. */
  scrollY: SharedValue<number>;
  onPressSuggest(suggestion: SuggestedAddress): void;
}

export const AddressSuggests = memo(function AddressSuggests(props: AddressSuggestsProps) {
  // The limit looks at the whole list: with 30 entries each row animates, with 31 none does.
  const { addresses } = props;
  return (
    <View style={styles.list}>
      {addresses.map((suggestion, index) => (
        <Animated.View
          key={`${suggestion.type}_${suggestion.address}_${suggestion.name}`}
          {...(addresses.length <= MAX_ANIMATED_ROWS && motion)}
        >
          <AddressSuggestCell
            suggest={suggestion}
            disabled={props.cellsDisabled}
            separator={index < addresses.length - 1}
            scrollY={props.scrollY}
            onPress={props.onPressSuggest}
          />
        </Animated.View>
      ))}
    </View>
  );
});

const styles = Steezy.create(({ colors, corners }) => ({
  list: { overflow: 'hidden', borderRadius: corners.medium, backgroundColor: colors.backgroundContent },
}));
