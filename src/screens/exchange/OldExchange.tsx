/*
 * Lists the catalogue's categories in their stored order, without a layout or a choice of country.
 * The rows are the same as in the newer sheet, so pressing one leads through the same details
 * step.
 */
import { List, Modal, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { useMethodsToBuyStore } from '@/shared/exchange/fiat-methods';
import { openOutsideLink } from '@/shared/outside-links/outside-links';
import { config } from '@/wallet/config/config';
import { ExchangeItem } from './ExchangeModal/ExchangeItem';
import { useCatalogue } from './useCatalogue';

/** Every provider, whatever the country. Nothing leads here at present. */
export function OldExchange() {
  // The selector limits renders to changes of this one list.
  const categories = useMethodsToBuyStore((state) => state.categories);
  const notice = useCatalogue(categories.length === 0);
  // Without a configured address the footer is left out. With one, it stands below the notice as
  // well as below the lists.
  const otherWays = config.get('exchangePostUrl');

  // The first category's title heads the sheet, so its list has none of its own. Type and title
  // together form the key, which lets two categories share a type.
  return (
    <Modal>
      <Modal.Header title={categories[0]?.title ?? t('exchange_title')} />
      <Modal.ScrollView safeArea>
        {notice ??
          categories.map(({ type, title, items }, index) => (
            <List key={`${type}-${title}`} headerTitle={index > 0 ? title : undefined}>
              {items
                .filter(({ disabled }) => !disabled)
                .map((method) => (
                  <ExchangeItem key={method.id} method={method} />
                ))}
            </List>
          ))}
        {!!otherWays && (
          <View style={styles.footer}>
            <Text color="textSecondary" role="link" onPress={() => openOutsideLink(otherWays)}>
              {t('exchange_other_ways')}
            </Text>
          </View>
        )}
      </Modal.ScrollView>
    </Modal>
  );
}

const styles = Steezy.create({ footer: { alignItems: 'center', padding: 16 } });
