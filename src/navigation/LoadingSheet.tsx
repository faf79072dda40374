import { Icon, Loader, Steezy, TouchableOpacity, useSheetInternal, View } from '@verdane/uikit';
import { useEffect, useState } from 'react';
import { t } from '@/i18n/translator';

/** Most scripts arrive sooner, and then nothing flashes. */
const DELAY_MS = 150;

/**
 * Stands in for a sheet whose script is on the way: its route takes every tap, so there must be something to close.
 * Not the kit's `Modal`, which loads late itself.
 */
export function LoadingSheet() {
  const { isPresented, close } = useSheetInternal();
  const [isSlow, setSlow] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), DELAY_MS);
    return () => clearTimeout(timer);
  }, []);

  if (!isSlow || !isPresented) return null;
  return (
    <View style={styles.backdrop}>
      <View role="dialog" aria-label={t('loading')} style={styles.sheet}>
        <Loader size="medium" />
        <TouchableOpacity aria-label={t('accessibility.close')} style={styles.close} onPress={close}>
          <Icon name="ic-close-16" color="buttonSecondaryForeground" />
        </TouchableOpacity>
      </View>
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0, 0, 0, 0.72)' },
  sheet: {
    height: 160,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 18,
    borderTopRightRadius: 18,
    backgroundColor: colors.backgroundPage,
  },
  close: {
    position: 'absolute',
    top: 16,
    right: 16,
    padding: 8,
    borderRadius: 16,
    backgroundColor: colors.buttonSecondaryBackground,
  },
}));
