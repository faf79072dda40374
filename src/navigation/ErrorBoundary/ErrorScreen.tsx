/*
 * Draws the page that stands in for failed content: a title, a button that copies the log and one
 * that calls `refresh`. It keeps no state, and the log itself isn't displayed.
 */
import { Button, copyText, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/translator';

interface ErrorScreenProps {
  /** The error log. */
  message: string;
  refresh(): void;
}

/**
 * Needs a safe area provider above it. The bottom inset is padding on the outer view, so the
 * background still reaches the screen's edge.
 */
export function ErrorScreen({ message, refresh }: ErrorScreenProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <View style={styles.content}>
        <View style={styles.title}>
          <Text role="heading" type="h2">
            {t('error_occurred')}
          </Text>
        </View>
        <Button title={t('copy_error_log')} onPress={copyText(message)} />
        <Spacer y={24} />
        <Button color="secondary" title={t('refresh_app')} onPress={refresh} />
      </View>
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.backgroundPage },
  content: { flex: 1, paddingHorizontal: 16, paddingVertical: 16 },
  title: { flex: 1, alignItems: 'center', justifyContent: 'center' },
}));
