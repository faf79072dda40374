/*
 * Draws the strip at the foot of the action sheet, where two spam buttons and one explorer button
 * share the same place. `shouldAskAboutSpam` chooses between them from the action, its spam mark
 * and its value in TON. The handlers behind the spam buttons come from the same `useSpamMark`
 * result that feeds this choice. Both rows are rendered on each pass with opposite visibility, so
 * a changed answer fades one out and the other in.
 */
import { Button, Icon, Steezy, Text, TransitionOpacity, View } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/i18n/translator';
import { openDAppBrowser } from '@/navigation/routes/open';
import type { ActivityAction } from '@/wallet/activity/types';
import { config } from '@/wallet/config/config';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { shouldAskAboutSpam } from './spam-rules';
import { useSpamMark } from './useSpamMark';

const FADE_MS = 150;
const SHORT_ID_LENGTH = 8;

interface ActionModalFooterProps {
  action: ActivityAction;
  valueInTon: number;
}

/** Asks whether the action is spam, or leads to its transaction in the explorer. */
export function ActionModalFooter({ action, valueInTon }: ActionModalFooterProps) {
  const eventId = action.event.event_id;
  const wallet = useWallet();
  const spam = useSpamMark(action);
  const isAsking = shouldAskAboutSpam(action, spam, valueInTon);
  // The replacement is a function so that the id goes in literally; in a replacement string,
  // sequences such as `$&` would be expanded. Only the first `%s` of the template is filled.
  const openExplorer = () =>
    openDAppBrowser(config.get('transactionExplorer', wallet?.isTestnet).replace('%s', () => eventId));

  return (
    <View style={styles.footer}>
      <FadingRow isVisible={isAsking}>
        <Button size="small" color="orange" title={t('suspicious.buttons.report')} onPress={spam.report} />
        <Button
          size="small"
          color="secondary"
          title={t('suspicious.buttons.not_spam')}
          onPress={spam.markAsNotSpam}
        />
      </FadingRow>
      <FadingRow isVisible={!isAsking}>
        <Button size="small" color="secondary" onPress={openExplorer}>
          <View style={styles.icon}>
            <Icon name="ic-globe-16" />
          </View>
          <Text type="label2">
            {t('transactionDetails.transaction')}
            <Text type="label2" color="textTertiary">{` ${eventId.slice(0, SHORT_ID_LENGTH)}`}</Text>
          </Text>
        </Button>
      </FadingRow>
    </View>
  );
}

/**
 * `absoluteFill` takes both rows out of the layout and lays them over each other.
 */
const FadingRow = ({ isVisible, children }: { isVisible: boolean; children: ReactNode }) => (
  <TransitionOpacity isVisible={isVisible} duration={FADE_MS} delay={FADE_MS} style={StyleSheet.absoluteFill}>
    <View style={styles.row}>{children}</View>
  </TransitionOpacity>
);

/**
 * The absolutely placed rows lend the footer no height, so without the fixed 36 it would collapse
 * to its margins.
 */
const styles = Steezy.create({
  footer: { height: 36, marginTop: 16, marginBottom: 32 },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  icon: { marginRight: 8 },
});
