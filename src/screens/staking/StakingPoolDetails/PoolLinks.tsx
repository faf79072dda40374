/*
 * Draws a wrapping row of buttons, one for each link it is given, in the order received.
 */
import { Button, Icon, List, Steezy, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { openDAppBrowser } from '@/navigation/routes/open';
import { links } from '@/platform/system/links';
import { getLinkTitle, type PoolLink } from './pool-links';

/**
 * A social link goes to the system first, and the in-app browser opens it if that attempt rejects.
 * Other links go to the browser directly.
 */
const openLink = ({ url, social }: PoolLink) =>
  social ? links.open(url).catch(() => openDAppBrowser(url)) : openDAppBrowser(url);

/**
 * The prop is renamed because `links` already means the imported system opener. URLs serve as
 * keys, so they must differ within one list.
 */
export const PoolLinks = ({ links: items }: { links: PoolLink[] }) => (
  <>
    <List.Header indent title={t('staking.details.links_title')} />
    <View style={styles.links}>
      {items.map((link) => (
        <Button
          key={link.url}
          size="small"
          color="secondary"
          leftContent={link.icon && <Icon name={link.icon} color="buttonSecondaryForeground" />}
          title={getLinkTitle(link)}
          onPress={() => openLink(link)}
        />
      ))}
    </View>
  </>
);

const styles = Steezy.create({
  links: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
});
