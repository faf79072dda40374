/*
 * Prints the recovery phrase in two numbered columns and offers the next step below. A wallet
 * without a recorded backup, or one being backed up again, goes on to the word check with words
 * drawn at the press; otherwise the button copies the phrase. Low screens get smaller type and
 * tighter spacing.
 */
import { Button, copyText, deviceHeight, ns, Screen, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import type { RouteProps } from '@/utils/routes';
import { vd } from '@/wallet/vd';
import { drawCheckWords } from './check-words';
import { Intro } from './Intro';

const COLUMN_LENGTH = 12;
/**
 * Worked out once when the module loads, so the layout stays the same for as long as the app runs.
 */
const isCompact = deviceHeight < 650;

export function BackupPhraseScreen({
  walletIdentifier,
  mnemonic,
  isBackupAgain,
}: RouteProps<'BackupPhrase'>) {
  const nav = useNavigation();
  // Read at render without a subscription. An unknown wallet counts as not backed up and gets the
  // check.
  const isBackedUp = !!vd.wallets.get(walletIdentifier)?.setup.data.lastBackupAt;
  // Words must be parted by single spaces, as a double one would yield an empty word and shift the
  // numbers. With 24 words the columns hold 1–12 and 13–24; with 12 the second stays empty.
  const phrase = mnemonic.split(' ');

  return (
    <Screen alternateBackground>
      <Screen.Header alternateBackground />
      <Screen.ScrollView indent>
        <Intro
          title={t('recovery_phrase.title')}
          caption={t('recovery_phrase.caption')}
          isCompact={isCompact}
        />
        <View style={styles.columns}>
          <Column words={phrase.slice(0, COLUMN_LENGTH)} firstNumber={1} />
          <Column words={phrase.slice(COLUMN_LENGTH)} firstNumber={COLUMN_LENGTH + 1} />
        </View>
      </Screen.ScrollView>
      <View style={styles.footer}>
        {isBackedUp && !isBackupAgain ? (
          <Button title={t('recovery_phrase.copy_button')} color="secondary" onPress={copyText(mnemonic)} />
        ) : (
          <Button
            title={t('recovery_phrase.check_button')}
            onPress={() =>
              nav.navigate('BackupCheckPhrase', { walletIdentifier, words: drawCheckWords(phrase) })
            }
          />
        )}
      </View>
    </Screen>
  );
}

function Column({ words, firstNumber }: { words: string[]; firstNumber: number }) {
  // The number also serves as the key, because a word may occur twice in a phrase.
  const lines = words.map((word, index) => ({ word, number: firstNumber + index }));
  return (
    <View role="list">
      {lines.map(({ word, number }) => (
        <View key={number} style={styles.line} role="listitem" accessible>
          <View style={styles.number}>
            <Text type={isCompact ? 'body3' : 'body2'} color="textSecondary">
              {number}.
            </Text>
          </View>
          <Text type={isCompact ? 'body2' : 'body1'}>{word}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = Steezy.create(({ safeArea }) => ({
  columns: {
    maxWidth: ns(310),
    marginTop: isCompact ? 16 : 32,
    paddingLeft: 8,
    alignSelf: 'center',
    flexDirection: 'row',
  },
  line: {
    width: 151,
    height: isCompact ? 18 : 24,
    marginBottom: isCompact ? 4 : 8,
    flexDirection: 'row',
    alignItems: 'center',
  },
  number: { width: 24, marginRight: 4 },
  footer: { paddingHorizontal: 32, paddingVertical: isCompact ? 16 : 32, marginBottom: safeArea.bottom },
}));
