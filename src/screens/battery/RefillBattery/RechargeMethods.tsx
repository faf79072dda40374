/*
 * Shows a row for each jetton that can pay for a recharge and one for Toncoin if the wallet has
 * some, plus a gift row when it has both. They all open BatterySend: the first ones with the own
 * address as recipient, the gift row without one, which is how that screen knows a gift. The gift
 * starts with the first jetton.
 */
import { Icon, JettonIcon, List, TonIcon } from '@verdane/uikit';
import { type ReactNode, useEffect } from 'react';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useBalancesState } from '@/wallet/hooks/wallet-state';
import { useBatteryRechargeMethods, useRechargeJettons } from '../useRechargeMethods';

/** Leads to charging a battery, one's own or a friend's, with what the wallet holds. */
export function RechargeMethods() {
  const nav = useNavigation();
  const recipient = useWallet()?.address.ton.friendly;
  // The balance is a plain amount in text, so it is compared with '0' and not with a number.
  const hasTon = useBalancesState(({ ton }) => ton !== '0');
  const { methods, isLoading, reload } = useBatteryRechargeMethods();
  const jettons = useRechargeJettons();

  useEffect(() => {
    reload();
  }, [reload]);

  // Nothing is drawn while loading, when the service offers no method, or when the wallet has
  // nothing to pay with.
  if (isLoading || methods.length === 0 || (!hasTon && jettons.length === 0)) return null;

  // Without `jettonMaster` the row stands for Toncoin, and BatterySend opens with that selected.
  const renderRecharge = (symbol: string, icon: ReactNode, jettonMaster?: string) => (
    <List.Item
      key={jettonMaster ?? symbol}
      leftContent={icon}
      title={t('battery.other_ways.by_crypto.title', { symbol })}
      chevron
      onPress={() => nav.navigate('BatterySend', { recipient, jettonMaster })}
    />
  );
  return (
    <List>
      {jettons.map(({ jettonAddress, metadata }) =>
        renderRecharge(metadata.symbol ?? '', <JettonIcon uri={metadata.image} transparent />, jettonAddress),
      )}
      {hasTon && renderRecharge('TON', <TonIcon showDiamond />)}
      {hasTon && jettons.length > 0 && (
        <List.Item
          leftContent={<Icon name="ic-gift-44" color="accentBlue" />}
          title={t('battery.other_ways.gift.title')}
          subtitle={t('battery.other_ways.gift.subtitle')}
          chevron
          onPress={() => nav.navigate('BatterySend', { jettonMaster: jettons[0].jettonAddress })}
        />
      )}
    </List>
  );
}
