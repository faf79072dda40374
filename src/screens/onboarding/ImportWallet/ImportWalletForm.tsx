/*
 * Collects the 24 words, checks them against the word list and passes them on as one string joined
 * by single spaces. `useWordInputs` owns the inputs and their movement, while this component owns
 * the loading state, the optional lockup config and the final checks. The texts live in the
 * inputs, so `submit` reads them through `getWords` when it is called. The suggestions popup and
 * the Paste button are siblings of the scroll view, laid over it, and the popup gets the scroll
 * offset through a shared value.
 */
import { Spacer, Steezy, View } from '@verdane/uikit';
import { useState } from 'react';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/translator';
import { Button } from '@/legacy-uikit/Button';
import { Input } from '@/legacy-uikit/Input/Input';
import { NavBarHelper } from '@/legacy-uikit/NavBar/NavBar';
import { keyboard } from '@/platform/views/keyboard';
import { StepHeading } from '@/shared/components/StepHeading';
import { WordHintsPopup } from '@/shared/components/WordHintsPopup/WordHintsPopup';
import { Toast } from '@/store/toast';
import { ns } from '@/utils/appearance/scaling';
import { type LockupConfig, parseLockupConfig } from '@/utils/chain/lockup-config';
import { toError } from '@/utils/errors/toError';
import { createTapCounter } from '@/utils/timing/createTapCounter';
import { InputItem } from './InputItem';
import { PasteButton } from './PasteButton';
import { isKeychainPhrase, wordlist } from './phrase';
import { useWordInputs, wordIndexes } from './useWordInputs';

/** The form keeps loading until `onEnd` is called. The phrase's checksum is the caller's to check. */
export type OnWordsFilled = (mnemonic: string, lockupConfig: LockupConfig | null, onEnd: () => void) => void;

export function ImportWalletForm({ onWordsFilled }: { onWordsFilled: OnWordsFilled }) {
  // `submit` can be passed before its definition because function declarations are hoisted.
  const { inputs, hints, scrollView, isPasteHidden, paste, getWords, getInputProps } = useWordInputs(submit);
  const [isLoading, setLoading] = useState(false);
  const [isConfigShown, setConfigShown] = useState(false);
  const [configText, setConfigText] = useState('');
  // Kept in state so that one counter lives through all renders: a new one per render would forget
  // the taps before it.
  const [tapTitle] = useState(() => createTapCounter(5, () => setConfigShown(true)));
  const { bottom } = useSafeAreaInsets();
  const scrollY = useSharedValue(0);
  // The offset goes into a shared value, so scrolling doesn't render the form again.
  const trackScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollY.set(contentOffset.y));

  function submit() {
    // The return key of the last input also leads here, past the button and its loading state.
    if (isLoading) return;
    const words = getWords();
    // Comes before the word list check, so that such a phrase gets its own message even if its
    // words aren't in the list.
    if (isKeychainPhrase(words)) return Toast.fail(t('import_wallet_wrong_words_err_vd_pro'));

    // An empty input counts as wrong here, since '' isn't in the list. If words 0 to 6 are known
    // and word 7 isn't, input 7 is marked and focused. If all are known, `findIndex` gives -1, no
    // input has that index, and the check passes.
    const wrongInput = inputs.getRef(words.findIndex((word) => !wordlist.enMap.has(word)));
    if (wrongInput) {
      wrongInput.markAsFailed();
      wrongInput.focus();
      return Toast.fail(t('import_wallet_wrong_words_err'));
    }

    keyboard.dismiss();
    let lockupConfig: LockupConfig | null;
    try {
      // An empty field means no config. A text that can't be parsed stops the import before
      // loading starts, so the user can correct it.
      lockupConfig = configText ? parseLockupConfig(configText) : null;
    } catch (error) {
      return Toast.fail(`Lockup: ${toError(error).message}`);
    }
    // Set only after the last early return, because from here on just the callback can end the
    // loading.
    setLoading(true);
    onWordsFilled(words.join(' '), lockupConfig, () => setLoading(false));
  }

  return (
    <View style={styles.form}>
      <Animated.ScrollView
        ref={scrollView}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        contentContainerStyle={{ paddingHorizontal: ns(32), paddingBottom: bottom + ns(32) }}
        onScroll={trackScroll}
      >
        <View onLayout={inputs.setHeaderHeight}>
          <NavBarHelper />
          <Spacer y={24} />
          <StepHeading
            title={t('import_wallet_title')}
            caption={t('import_wallet_caption')}
            onTitlePress={tapTitle}
          />
          <Spacer y={32} />
          {isConfigShown && (
            <Input
              multiline
              placeholder="Put config here"
              value={configText}
              wrapperStyle={styles.config}
              onChangeText={setConfigText}
            />
          )}
        </View>
        <View>
          {wordIndexes.map((index) => (
            <InputItem key={index} {...getInputProps(index)} />
          ))}
        </View>
        <Spacer y={16} />
        <Button accessibilityLabel={t('continue')} isLoading={isLoading} onPress={submit}>
          {t('continue')}
        </Button>
        {!isPasteHidden && <Spacer y={48} />}
      </Animated.ScrollView>
      <View pointerEvents="box-none" style={styles.hints}>
        <WordHintsPopup ref={hints} scrollY={scrollY} indexedWords={wordlist.enIndexed} />
      </View>
      {!isPasteHidden && <PasteButton onPress={paste} />}
    </View>
  );
}

const styles = Steezy.create({
  form: { flex: 1, overflow: 'hidden' },
  config: { marginBottom: 16 },
  hints: { position: 'absolute', top: 0, right: 0, bottom: 0, left: ns(32) },
});
