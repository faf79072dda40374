import { Button, Loader, Steezy, Text, View } from '@verdane/uikit';
import { type ReactNode, useEffect, useState } from 'react';
import { t } from '@/i18n/translator';
import { useMethodsToBuyStore } from '@/shared/exchange/fiat-methods';

/** Fetches the providers while there are none. Returns what to show meanwhile, null once they are there. */
export function useCatalogue(isMissing: boolean): ReactNode {
  const [hasFailed, setFailed] = useState(false);

  useEffect(() => {
    if (!isMissing || hasFailed) return;
    let isCurrent = true;
    const { fetchMethodsToBuy } = useMethodsToBuyStore.getState().actions;
    // An empty catalogue is a failure too: it would be waited for without end.
    const endWaiting = () => isCurrent && setFailed(true);
    fetchMethodsToBuy().then(endWaiting, endWaiting);
    return () => {
      isCurrent = false;
    };
  }, [isMissing, hasFailed]);

  if (!isMissing) return null;
  return (
    <View style={styles.notice}>
      {hasFailed ? (
        <>
          <Text color="textSecondary" textAlign="center">
            {t('error_network')}
          </Text>
          <Button
            size="small"
            color="secondary"
            title={t('browser.try_again')}
            onPress={() => setFailed(false)}
          />
        </>
      ) : (
        <Loader size="medium" />
      )}
    </View>
  );
}

const styles = Steezy.create({ notice: { alignItems: 'center', gap: 16, padding: 64 } });
