import { Button, Loader, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';

interface LoadNoticeProps {
  hasFailed: boolean;
  /** What has failed, unless it was the network. */
  message?: string;
  onRetry(): void;
}

/** Stands where content is loading; when that has failed, offers to try again. */
export function LoadNotice({ hasFailed, message = t('error_network'), onRetry }: LoadNoticeProps) {
  return (
    <View style={styles.notice}>
      {hasFailed ? (
        <>
          <Text color="textSecondary" textAlign="center">
            {message}
          </Text>
          <Button size="small" color="secondary" title={t('browser.try_again')} onPress={onRetry} />
        </>
      ) : (
        <Loader size="medium" />
      )}
    </View>
  );
}

const styles = Steezy.create({ notice: { alignItems: 'center', gap: 16, padding: 64 } });
