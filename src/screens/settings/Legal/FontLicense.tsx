/*
 * Shows the bundled font license as one scrollable text, trimmed so that blank lines at its ends
 * add no empty space.
 */
import { Screen, Steezy, Text } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { FONT_LICENSE } from './font-license';

export function FontLicense() {
  return (
    <Screen>
      <Screen.Header title={t('legal_font_license')} />
      <Screen.ScrollView withBottomInset>
        <Text type="body2" fontSize={14} lineHeight={24} style={styles.text.static}>
          {FONT_LICENSE.trim()}
        </Text>
      </Screen.ScrollView>
    </Screen>
  );
}

const styles = Steezy.create({ text: { marginHorizontal: 16 } });
