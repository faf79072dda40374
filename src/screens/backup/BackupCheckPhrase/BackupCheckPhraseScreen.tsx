/*
 * Asks the user to type a few words of the phrase and records the backup when they are right.
 * Typed texts are kept by the place of the input, from 0, while each word carries its own index in
 * the phrase. Validity is derived from those texts on each render and enables the button, and
 * finishing stores the time and leaves the flow.
 */
import { Button, Input, Screen, Steezy, View } from '@verdane/uikit';
import { useRef, useState } from 'react';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { InputNumberPrefix } from '@/shared/recovery-phrase/InputNumberPrefix';
import { wordInputProps } from '@/shared/recovery-phrase/wordInputProps';
import type { RouteProps } from '@/utils/routes';
import { vd } from '@/wallet/vd';
import { type CheckWord, isRightWord } from '../check-words';
import { Intro } from '../Intro';
import { useRecoveryPhraseInputs } from './useRecoveryPhraseInputs';

const SCROLL_OFFSET = 32;

export function BackupCheckPhraseScreen({ walletIdentifier, words }: RouteProps<'BackupCheckPhrase'>) {
  const nav = useNavigation();
  const inputs = useRecoveryPhraseInputs(SCROLL_OFFSET);
  const [typed, setTyped] = useState<Record<number, string>>({});
  // A ref, since it must change at once: the button and the keyboard's last key both call finish,
  // and a second call before the screen is gone would pop two more screens.
  const isDone = useRef(false);
  const isAllRight = words.every((word, place) => isRightWord(typed[place], word));
  // The caption counts from 1: indexes 0, 12 and 23 are shown as 1, 13 and 24.
  const [one, two, three] = words.map(({ index }) => index + 1);

  const finish = () => {
    // The keyboard's done key isn't disabled along with the button, so the words are checked here
    // too.
    if (!isAllRight || isDone.current) return;
    isDone.current = true;
    // Not the current wallet: a request may have switched to another meanwhile.
    vd.wallets.get(walletIdentifier)?.saveLastBackupTimestamp();
    // Two screens go, this one and the phrase screen that opened it, so the phrase isn't left
    // behind in the stack.
    nav.pop(2);
  };

  const renderInput = (word: CheckWord, place: number) => {
    const isLast = place === words.length - 1;
    // Blank text is not a mistake, so leaving an empty input marks nothing, though it still keeps
    // the button disabled.
    const isMistake = (text = '') => text.trim() !== '' && !isRightWord(text, word);
    return (
      <View key={word.index} onLayout={({ nativeEvent }) => inputs.setPosition(place, nativeEvent.layout.y)}>
        <Input
          {...wordInputProps}
          ref={(input) => inputs.setInput(place, input)}
          accessibilityLabel={t('accessibility.phrase_word', { number: word.index + 1 })}
          leftContent={<InputNumberPrefix index={word.index} />}
          style={styles.input}
          indentBottom
          autoFocus={place === 0}
          disableAutoMarkValid
          returnKeyType={isLast ? 'done' : 'next'}
          onFocus={() => inputs.reveal(place)}
          onChangeText={(text) => {
            setTyped((previous) => ({ ...previous, [place]: text }));
            // Typing can only lift a mark; setting one waits for the blur. Otherwise a word would
            // be flagged after its first letter.
            if (!isMistake(text)) inputs.getInput(place)?.markAsValid();
          }}
          onBlur={() => isMistake(typed[place]) && inputs.getInput(place)?.markAsInvalid()}
          onSubmitEditing={isLast ? finish : () => inputs.getInput(place + 1)?.focus()}
        />
      </View>
    );
  };

  return (
    <Screen alternateBackground keyboardAvoiding>
      <Screen.Header gradient alternateBackground />
      <Screen.ScrollView
        ref={inputs.scrollView}
        indent
        hideBottomSeparator
        keyboardShouldPersistTaps="handled"
      >
        <Screen.HeaderIndent />
        <Intro title={t('backup_check.title')} caption={t('backup_check.caption', { one, two, three })} />
        <View style={styles.inputs}>{words.map(renderInput)}</View>
      </Screen.ScrollView>
      <View style={styles.footer}>
        <Button title={t('backup_check.done_button')} disabled={!isAllRight} onPress={finish} />
      </View>
    </Screen>
  );
}

const styles = Steezy.create(({ safeArea }) => ({
  inputs: { marginTop: 32, paddingHorizontal: 16 },
  input: { paddingLeft: 50 },
  footer: { paddingHorizontal: 32, paddingVertical: 16, marginBottom: safeArea.bottom },
}));
