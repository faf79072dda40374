/*
 * Explains apps in a card with a heading, a caption and a button that opens a page outside. The
 * Explore screen draws it in place of the catalogue when the disable_dapps flag is set. The page's
 * address is read from the config at the press, not when the card is drawn.
 */
import { Button, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { openOutsideLink } from '@/shared/outside-links/outside-links';
import { config } from '@/wallet/config/config';

/** Stands in for the catalogue where the app may not offer one. */
export function AboutDApps() {
  return (
    <View style={styles.card}>
      <Text role="heading" type="h3" textAlign="center">
        {t('browser.about_dapps_title')}
      </Text>
      <Spacer y={4} />
      <Text color="textSecondary" textAlign="center">
        {t('browser.about_dapps_caption')}
      </Text>
      <Spacer y={16} />
      <Button
        size="small"
        color="secondary"
        title={t('browser.about_dapps_learn_more')}
        onPress={() => openOutsideLink(config.get('tonConnectAboutUrl'))}
      />
    </View>
  );
}

const styles = Steezy.create(({ colors, corners }) => ({
  card: {
    alignItems: 'center',
    marginHorizontal: 16,
    padding: 24,
    borderRadius: corners.medium,
    backgroundColor: colors.backgroundContent,
  },
}));
