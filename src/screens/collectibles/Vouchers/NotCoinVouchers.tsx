/*
 * Lists the wallet's vouchers in a grid, under a header with their total and two ways to exchange
 * them. The grid and the total are derived from the same filtered list, so they change together
 * when the wallet's NFTs do. Both exchange buttons pass the same date check before they open
 * anything: one leads to the sheet where a number is chosen, the other to an outside page.
 */
import { ActionButtons, Picture, Screen, Steezy, View } from '@verdane/uikit';
import { useMemo } from 'react';
import { t } from '@/i18n/translator';
import { createOpenHere } from '@/navigation/open-requests';
import { useNavigation } from '@/navigation/useNavigation';
import { mapNewNftToOldNftData } from '@/shared/collectibles/OldNftItem';
import { findVouchers, getVouchersTotal } from '@/shared/collectibles/vouchers';
import { ExplorerMenu } from '@/shared/outside-links/ExplorerMenu';
import { getAccountUrl } from '@/shared/outside-links/getAccountUrl';
import { openOutsideLink } from '@/shared/outside-links/outside-links';
import { HideableAmount } from '@/shared/privacy/HideableAmount';
import { useTokenPrice } from '@/shared/tokens/useTokenPrice';
import type { PlainAmount } from '@/utils/amounts/amount';
import { formatter } from '@/utils/amounts/formatter';
import { config } from '@/wallet/config/config';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useNftsState } from '@/wallet/hooks/wallet-state';
import { NFTGrid } from '../Collectibles/NFTGrid';
import { checkBurnDate } from './burn';

export function NotCoinVouchers() {
  const wallet = useWallet();
  const accountNfts = useNftsState((state) => state.accountNfts);
  // Filtered outside the state selector and memoised, so the list keeps its identity until the
  // NFTs change. The items below depend on that; a new array at each render would map them all
  // again.
  const vouchers = useMemo(() => findVouchers(accountNfts), [accountNfts]);
  // The grid takes the older item shape. The wallet's address goes into the mapping and is
  // undefined while there is no wallet, so the wallet is a dependency too.
  const items = useMemo(
    () => vouchers.map((voucher) => mapNewNftToOldNftData(voucher, wallet?.address.ton.friendly)),
    [vouchers, wallet],
  );

  return (
    <Screen>
      <Screen.Header
        title={t('notcoin.not_vouchers')}
        rightContent={
          <ExplorerMenu url={getAccountUrl(config.get('notcoin_nft_collection'), wallet?.isTestnet)} />
        }
      />
      <NFTGrid
        safeArea
        items={items}
        ListHeaderComponent={
          <View style={styles.head}>
            <Total amount={getVouchersTotal(vouchers)} />
            <ExchangeButtons />
          </View>
        }
      />
    </Screen>
  );
}

/**
 * The fiat line is left out when its value is 0, as with an empty total, so no zero sum appears
 * under the amount.
 */
function Total({ amount }: { amount: PlainAmount }) {
  const price = useTokenPrice(config.get('notcoin_jetton_master'), amount);
  return (
    <View style={styles.total}>
      <View style={styles.amounts}>
        <HideableAmount variant="h2">
          {formatter.format(amount, { decimals: 9, currency: 'NOT', currencySeparator: 'wide' })}
        </HideableAmount>
        {price.totalFiat > 0 && (
          <HideableAmount variant="body2" color="foregroundSecondary">
            {price.formatted.totalFiat}
          </HideableAmount>
        )}
      </View>
      <Picture uri={config.get('notcoin_voucher_logo_url')} style={styles.logo} />
    </View>
  );
}

function ExchangeButtons() {
  const wallet = useWallet();
  const nav = useNavigation();
  // Wraps an action into a press handler. The opener is created before the date check is awaited,
  // and the action runs through it once the check has passed. When it is too early, checkBurnDate
  // has already told the user how long to wait.
  const onceOpen = (exchange: () => void) => async () => {
    const open = createOpenHere();
    if (wallet && (await checkBurnDate(wallet))) await open(exchange);
  };
  // Shared by both buttons. A watch-only wallet can't sign, so it is barred along with a missing
  // one. The const assertion keeps the icon's name a literal type instead of a plain string.
  const button = { icon: 'ic-swap-horizontal-outline-28', disabled: !wallet || wallet.isWatchOnly } as const;
  // The first button passes max, so the sheet starts at the highest number it allows and not at 1.
  return (
    <ActionButtons
      buttons={[
        {
          ...button,
          id: 'exchange',
          title: t('notcoin.exchange'),
          onPress: onceOpen(() => nav.navigate('/burn-vouchers', { max: true })),
        },
        {
          ...button,
          id: 'exchange_all',
          title: t('notcoin.exchange_all'),
          onPress: onceOpen(() => openOutsideLink(config.get('verdane_pro_url'))),
        },
      ]}
    />
  );
}

/**
 * The logo's radius is half of its 64-point side, which makes it a circle.
 */
const styles = Steezy.create({
  head: { paddingHorizontal: 4 },
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginTop: 16,
    marginBottom: 24,
    paddingHorizontal: 12,
  },
  amounts: { flex: 1, gap: 2 },
  logo: { width: 64, height: 64, borderRadius: 32 },
});
