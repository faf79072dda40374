/*
 * Centres an icon, a translated title and caption, and the untranslated route name below them.
 * That name comes from usePlaceholder, which also calls the route's onClose parameter on unmount,
 * so rendering this notice is what answers a waiting opener.
 */
import { Icon, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { usePlaceholder } from './usePlaceholder';

/** Says that a feature isn't there yet. The route's name is for whoever builds it. */
export function PlaceholderNotice() {
  const name = usePlaceholder();
  return (
    <View style={styles.notice}>
      <Icon name="ic-settings-84" color="iconSecondary" />
      <Spacer y={16} />
      <Text role="heading" type="h2" textAlign="center">
        {t('placeholder.title')}
      </Text>
      <Spacer y={4} />
      <Text color="textSecondary" textAlign="center">
        {t('placeholder.caption')}
      </Text>
      <Spacer y={16} />
      <Text type="body3" color="textTertiary">
        {name}
      </Text>
    </View>
  );
}

const styles = Steezy.create({ notice: { alignItems: 'center', paddingHorizontal: 32, paddingBottom: 32 } });
