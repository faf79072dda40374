/*
 * Looks up hints for a typed word and shows them in a popup that the parent steers through a ref.
 * `search` either shows what it finds or clears the popup, and a tap on a row clears it before
 * passing the word on. Two copies of the offer are kept: the ref says what is valid now, while the
 * state keeps the rows drawn until the closing animation is over.
 */
import { Steezy, Text, View } from '@verdane/uikit';
import { Fragment, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Highlight } from '@/legacy-uikit/Highlight';
import { Separator } from '@/legacy-uikit/List/Separator';
import { usePopupAnimation } from '@/legacy-uikit/popups/usePopupAnimation';
import { AnimatedView } from '@/legacy-uikit/primitives';
import { textField } from '@/platform/views/text-field';
import { ns } from '@/utils/appearance/scaling';
import { findHints, type WordSource } from './findHints';

const WIDTH = 160;
const ROW_HEIGHT = 48;
/**
 * Caps the panel before scaling: three hints take 144, but five would take 240 and get 197.
 */
const HINTS_MAX_HEIGHT = 197;

export interface HintsSearch {
  /** The index of the input that the hints belong to. */
  input: number;
  query: string;
  /** From the top of the scrolling content. */
  offsetTop: number;
  offsetLeft: number;
  onItemPress(word: string): void;
}

export interface WordHintsPopupRef {
  search(search: HintsSearch): void;
  clear(): void;
  /**
   * Empty as soon as the offer is cleared, even while its rows are still fading.
   */
  getCurrentSuggests(): string[];
  setOffsetLeft(input: number, left: number): void;
}

interface WordHintsPopupProps {
  ref: Ref<WordHintsPopupRef>;
  scrollY: SharedValue<number>;
  indexedWords: WordSource;
}

type Offer = HintsSearch & { hints: string[] };

/** Suggestions for the word being typed. It lies over the scrolling content, and follows it without a render. */
export function WordHintsPopup({ ref, scrollY, indexedWords }: WordHintsPopupProps) {
  /** What can be chosen. It ends at once, so that no input takes a hint that is still fading out. */
  const offer = useRef<Offer>(undefined);
  // What is on screen, which may outlast the offer during the fade.
  const [drawn, setDrawn] = useState<Offer>();
  const animation = usePopupAnimation({
    anchor: 'top-left',
    width: ns(WIDTH),
    height: ns(Math.min(ROW_HEIGHT * (drawn?.hints.length ?? 0), HINTS_MAX_HEIGHT)),
  });
  // Moves the popup up by as much as the content has scrolled, since `offsetTop` counts from the
  // top of that content.
  const followScroll = useAnimatedStyle(() => ({ transform: [{ translateY: -scrollY.value }] }));

  function show(next: Offer) {
    offer.current = next;
    setDrawn(next);
    animation.open();
  }

  function clear() {
    offer.current = undefined;
    // Reads the ref when the closing ends, not when it starts: if a new search has filled it by
    // then, that offer stays drawn.
    animation.close(() => setDrawn(offer.current));
  }

  function choose(word: string) {
    // The handler is taken out first because `clear` empties the ref. A second tap during the fade
    // finds no handler and enters nothing.
    const { onItemPress } = offer.current ?? {};
    clear();
    onItemPress?.(word);
  }

  // Without a dependency list the handle is rebuilt on each render, so `search` uses the current
  // `indexedWords`.
  useImperativeHandle(ref, () => ({
    search(search) {
      const hints = findHints(indexedWords, search.query);
      if (hints.length > 0) show({ ...search, hints });
      else clear();
    },
    clear,
    getCurrentSuggests: () => offer.current?.hints ?? [],
    setOffsetLeft(input, offsetLeft) {
      // Ignores an input that no longer owns the hints, so a late measurement can't move another
      // input's popup.
      if (offer.current?.input === input) show({ ...offer.current, offsetLeft });
    },
  }));

  return (
    <AnimatedView
      {...textField.keepsFocus}
      pointerEvents={drawn ? 'box-none' : 'none'}
      style={[styles.anchor, { top: drawn?.offsetTop, left: drawn?.offsetLeft }, followScroll]}
    >
      <AnimatedView style={[styles.panel, animation.style]}>
        {drawn?.hints.map((word, index) => (
          <Fragment key={word}>
            {index > 0 && <Separator />}
            <Highlight background="backgroundQuaternary" onPress={() => choose(word)}>
              <View style={styles.row}>
                <Text type="label1" numberOfLines={1}>
                  {word}
                </Text>
              </View>
            </Highlight>
          </Fragment>
        ))}
      </AnimatedView>
    </AnimatedView>
  );
}

const styles = Steezy.create(({ colors, corners }) => ({
  anchor: { position: 'absolute', zIndex: 5 },
  panel: {
    width: WIDTH,
    borderRadius: corners.medium,
    backgroundColor: colors.backgroundContentTint,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.16)',
    overflow: 'hidden',
  },
  row: { height: ROW_HEIGHT, paddingHorizontal: 16, justifyContent: 'center' },
}));
