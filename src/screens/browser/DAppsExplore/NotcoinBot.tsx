/*
 * Shows a list row that opens the Notcoin bot, and only to a wallet that holds the coin or one of
 * its vouchers. Holding is worked out from the wallet's jetton balances and its NFTs, each matched
 * against an address from the config. While neither matches, the component renders nothing.
 */
import { Button, Icon, List, Steezy, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { openOutsideLink } from '@/shared/outside-links/outside-links';
import { Address } from '@/wallet/address/Address';
import { config } from '@/wallet/config/config';
import { useJettons, useNftsState } from '@/wallet/hooks';

function useHasNotcoin() {
  // Both hooks run before their results are joined. Calling the second one inside the `||` would
  // skip it once the first is true, and React needs the same hooks in the same order on each
  // render.
  const hasCoins = useJettons(({ jettonBalances }) =>
    jettonBalances.some(({ jettonAddress }) =>
      Address.compare(jettonAddress, config.get('notcoin_jetton_master')),
    ),
  );
  const hasVouchers = useNftsState(({ accountNfts }) =>
    Object.values(accountNfts).some(({ collection }) =>
      Address.compare(collection?.address, config.get('notcoin_nft_collection')),
    ),
  );
  return hasCoins || hasVouchers;
}

/** Leads who holds Notcoin to its bot. */
export function NotcoinBot() {
  // The row and the button inside it share this handler, so a tap on either leads to the same
  // place.
  const openBot = () => openOutsideLink(config.get('notcoin_bot_url'));
  return (
    useHasNotcoin() && (
      <List>
        <List.Item
          leftContent={<NotcoinBotIcon />}
          title={t('notcoin.name')}
          subtitle={t('notcoin.slogan')}
          subtitleNumberOfLines={2}
          rightContent={
            <Button
              style={styles.button.static}
              size="small"
              color="tertiary"
              title={t('notcoin.open')}
              onPress={openBot}
            />
          }
          hasPressableChildren
          onPress={openBot}
        />
      </List>
    )
  );
}

function NotcoinBotIcon() {
  return (
    <View style={styles.icon}>
      <Icon name="ic-money-28" colorHex="#FFFFFF" />
    </View>
  );
}

const styles = Steezy.create(({ corners }) => ({
  icon: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corners.small,
    backgroundColor: '#1B1D22',
  },
  button: { marginLeft: 12 },
}));
