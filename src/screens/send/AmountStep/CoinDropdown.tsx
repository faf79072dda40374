/*
 * Builds the list of tokens the wallet can send and offers it in a popup behind a pill that
 * carries the current token's title. TON comes first, then the transferable jettons, then the
 * inscriptions, all brought into one shape so that a single row layout serves them. The choice
 * itself lives with the parent: the asset comes in as a prop, is looked up in the list to find the
 * selected row, and a pick goes back out through the callback.
 */
import { DEFAULT_TOKEN_LOGO, JettonIcon, Steezy, TonIcon, View } from '@verdane/uikit';
import { type ReactNode, useMemo } from 'react';
import { t } from '@/i18n/translator';
import { Highlight } from '@/legacy-uikit/Highlight';
import { Icon } from '@/legacy-uikit/icons/Icon';
import { PopupSelect } from '@/legacy-uikit/popups/PopupSelect';
import { SText, Text } from '@/legacy-uikit/Text';
import { useHideableFormatter } from '@/shared/privacy/useHideableFormatter';
import { useJettonBalances } from '@/shared/tokens/useJettonBalances';
import { useTonInscriptions } from '@/shared/tokens/useTonInscriptions';
import type { PlainAmount } from '@/utils/amounts/amount';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { fromNano } from '@/utils/amounts/units';
import { compareAddresses } from '@/wallet/address/helpers';
import { useBalancesState } from '@/wallet/hooks/wallet-state';
import { isMarkedUnverified } from '@/wallet/managers/token-trust';
import { type SendAsset, TokenType } from '@/wallet/model/TokenType';

interface Coin {
  asset: SendAsset;
  title: string;
  /**
   * A decimal amount, not a count of smallest units; inscriptions are converted before they get
   * here.
   */
  balance: PlainAmount;
  /**
   * Left out for TON, which therefore never carries the label.
   */
  isUnverified?: boolean;
  icon: ReactNode;
}

interface CoinDropdownProps {
  asset: SendAsset;
  currencyTitle: string;
  onChangeCurrency(asset: SendAsset): void;
}

/**
 * Compares by content, since the asset from the props may be another object than the one in the
 * list. Both types must match first, so two inscriptions with one ticker but different types stay
 * apart. Plain equality settles tickers and TON; compareAddresses is the fallback for a jetton
 * address that is written in two forms.
 */
const isSameAsset = (one: SendAsset, other: SendAsset) =>
  one.tokenType === other.tokenType &&
  one.currencyAdditionalParams?.type === other.currencyAdditionalParams?.type &&
  (one.currency === other.currency || compareAddresses(one.currency, other.currency));

/** Everything that the wallet can send. */
function useCoins(): Coin[] {
  const tonBalance = useBalancesState((state) => state.ton);
  const { enabled: jettons } = useJettonBalances(true);
  const { items: inscriptions } = useTonInscriptions();

  // The memo keeps the same coin objects, icons included, until a balance or a list changes. Only
  // inscriptions go through fromNano, with their own decimals. A ticker "abc" is shown as "ABC"
  // but stays "abc" in the asset, which is what the parent gets back.
  return useMemo(
    () => [
      {
        asset: { tokenType: TokenType.TON, currency: CryptoCurrencies.Ton },
        title: 'TON',
        balance: tonBalance,
        icon: <TonIcon size="xsmall" showDiamond />,
      },
      ...jettons
        .filter((jetton) => jetton.isTransferable)
        .map(({ jettonAddress, metadata, balance, verification }) => ({
          asset: { tokenType: TokenType.Jetton, currency: jettonAddress },
          title: metadata.symbol,
          balance,
          isUnverified: isMarkedUnverified({ verification }),
          icon: <JettonIcon size="xsmall" uri={metadata.image} />,
        })),
      ...inscriptions.map(({ ticker, type, balance, decimals }) => ({
        asset: { tokenType: TokenType.Inscription, currency: ticker, currencyAdditionalParams: { type } },
        title: ticker.toUpperCase(),
        balance: fromNano(balance, decimals),
        isUnverified: isMarkedUnverified({ ticker }),
        icon: <JettonIcon size="xsmall" uri={DEFAULT_TOKEN_LOGO} />,
      })),
    ],
    [tonBalance, jettons, inscriptions],
  );
}

/** Picks the token to send. Not shown to a wallet that has only TON. */
export function CoinDropdown({ asset, currencyTitle, onChangeCurrency }: CoinDropdownProps) {
  const coins = useCoins();
  const { format } = useHideableFormatter();
  // TON is the one unconditional entry, so a length of one leaves nothing to choose. The return
  // has to stay below the hooks, which must run on every render.
  if (coins.length === 1) return null;

  // This is an element of coins itself, so renderItem can recognise it with ===. An asset that is
  // not listed, such as a jetton that cannot be transferred, gives undefined: no row gets the
  // extra margin, while the pill still shows currencyTitle.
  const selected = coins.find((coin) => isSameAsset(coin.asset, asset));
  return (
    <PopupSelect
      items={coins}
      selected={selected}
      keyExtractor={(coin) => JSON.stringify(coin.asset)}
      renderItem={(coin) => (
        <>
          {coin.icon}
          <View style={styles.row}>
            <SText variant="label1" numberOfLines={1} style={coin === selected && styles.besideMark}>
              {coin.title}
              {'  '}
              <Text color="foregroundSecondary">{format(coin.balance)}</Text>
            </SText>
            {coin.isUnverified && (
              <Text variant="body3" color="accentOrange" numberOfLines={1}>
                {t('approval.unverified_token')}
              </Text>
            )}
          </View>
        </>
      )}
      width={220}
      maxHeight={216}
      anchor="top-center"
      top={48}
      asFullWindowOverlay
      onChange={(coin) => onChangeCurrency(coin.asset)}
    >
      <Highlight
        accessibilityLabel={`${currencyTitle}, ${t('send_screen_steps.amount.change_token')}`}
        background="backgroundQuaternary"
        style={styles.pill}
      >
        <View style={styles.pillContent}>
          <Text variant="label2">{currencyTitle}</Text>
          <Icon name="ic-chevron-down-16" color="foregroundSecondary" />
        </View>
      </Highlight>
    </PopupSelect>
  );
}

const styles = Steezy.create(({ colors }) => ({
  pill: { overflow: 'hidden', borderRadius: 24, backgroundColor: colors.buttonTertiaryBackground },
  pillContent: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    padding: 10,
    paddingLeft: 16,
    paddingRight: 12,
  },
  row: { width: 156, marginLeft: 8 },
  besideMark: { marginRight: 16 },
}));
