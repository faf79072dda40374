/*
 * Lists the providers for buying or selling, grouped and arranged for the selected country. The
 * stored lists and layouts pass through arrangeCategories on each render, steered by the switch,
 * the country and the button that shows all. A notice from useCatalogue, if there is one, takes
 * the place of the groups.
 */
import { Button, List, Modal, SegmentedControl, Steezy, Text, View } from '@verdane/uikit';
import { useState } from 'react';
import { t } from '@/i18n/translator';
import { openChooseCountry } from '@/navigation/routes/open';
import { CountryButton } from '@/shared/exchange/CountryButton';
import {
  ALL_COUNTRIES,
  CategoryType,
  type FiatCategory,
  useMethodsToBuyStore,
  useSelectedCountry,
} from '@/shared/exchange/fiat-methods';
import type { Routes } from '@/utils/routes';
import { config } from '@/wallet/config/config';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useCatalogue } from '../useCatalogue';
import { AssetIcons } from './AssetIcons';
import { ExchangeItem } from './ExchangeItem';
import { arrangeCategories } from './groups';

/** Who sells Toncoin for money, and who buys it. */
export function ExchangeModal({ category, filterMethods, hideBuySellSwitch }: Routes['Exchange']) {
  const isWatchOnly = useWallet()?.isWatchOnly ?? false;
  // An explicit value from the route wins, even false, which gives a watch-only wallet the switch.
  // Only when it is left out does the kind of wallet decide.
  const hasSwitch = !(hideBuySellSwitch ?? isWatchOnly);
  const country = useSelectedCountry();
  const methods = useMethodsToBuyStore();
  // Matches the order of the switch's items: 0 buys, 1 sells. The route sets only the starting
  // position.
  const [position, setPosition] = useState(category === 'sell' ? 1 : 0);
  // One flag for the whole sheet, so it outlasts a move between buying and selling.
  const [showAll, setShowAll] = useState(false);
  const notice = useCatalogue(methods.buy.length === 0 && methods.sell.length === 0);

  const choice = { country, showAll, filterMethods };
  // The store is passed twice over: for its categories, and as the holder of the layouts.
  const groups = arrangeCategories(position === 0 ? methods.buy : methods.sell, methods, choice);
  // With all regions selected nothing is left out, so the button would have no effect. The
  // configured address is only tested for being there.
  const hasMore = Boolean(config.get('exchangePostUrl')) && country !== ALL_COUNTRIES;

  // Without the switch the first group's title moves into the header, so it isn't repeated above
  // that group. Later groups keep theirs. Disabled methods are dropped here, after the arranging.
  return (
    <Modal>
      <Modal.Header
        center
        leftContent={<CountryButton selectedCountry={country} onPress={openChooseCountry} />}
        title={
          hasSwitch ? (
            <View style={styles.switch}>
              <SegmentedControl
                items={[t('exchange_modal.buy'), t('exchange_modal.sell')]}
                index={position}
                onChange={setPosition}
              />
            </View>
          ) : (
            (groups[0]?.title ?? t('exchange_title'))
          )
        }
      />
      <Modal.ScrollView safeArea>
        {notice ??
          groups.map((group, index) => (
            <View key={`${group.type}-${group.title}`}>
              {(hasSwitch || index > 0) && <GroupTitle {...group} />}
              <List>
                {group.items
                  .filter(({ disabled }) => !disabled)
                  .map((method) => (
                    <ExchangeItem key={method.id} method={method} />
                  ))}
              </List>
              {hasMore && (group.type === CategoryType.BUY || group.type === CategoryType.SELL) && (
                <View style={styles.more}>
                  <Button
                    size="small"
                    color="secondary"
                    title={t(showAll ? 'exchange_modal.hide' : 'exchange_modal.show_all')}
                    onPress={() => setShowAll(!showAll)}
                  />
                </View>
              )}
            </View>
          ))}
      </Modal.ScrollView>
    </Modal>
  );
}

/**
 * A group without assets shows its title alone.
 */
const GroupTitle = ({ title, assets = [] }: FiatCategory) => (
  <View style={styles.title}>
    <Text role="heading" type="h3">
      {title}
    </Text>
    {assets.length > 0 && <AssetIcons assets={assets} />}
  </View>
);

const styles = Steezy.create({
  switch: { alignItems: 'center' },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  more: { alignItems: 'center', paddingBottom: 16 },
});
