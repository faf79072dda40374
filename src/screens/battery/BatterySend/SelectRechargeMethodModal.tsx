/*
 * Shows the jettons that can pay for a recharge, then Toncoin, as a radio list with the wallet's
 * balances. The opener passes the current choice and a callback through the sheet's params.
 * Pressing a row calls back with its master, or with undefined for Toncoin, and closes the sheet.
 * Nothing is stored here, so the caller has to keep the choice.
 */
import { Icon, JettonIcon, List, Modal, TonIcon, useCloseModal } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { t } from '@/i18n/translator';
import { openSheet } from '@/navigation/navigation';
import { useHideableFormatter } from '@/shared/privacy/useHideableFormatter';
import type { PlainAmount } from '@/utils/amounts/amount';
import { compareAddresses } from '@/wallet/address/helpers';
import { useBalancesState } from '@/wallet/hooks/wallet-state';
import { useRechargeJettons } from '../useRechargeMethods';

interface SelectRechargeMethodProps {
  /** Absent for Toncoin, like what is selected. */
  selectedJettonMaster?: string;
  onSelectJettonMaster(jettonMaster?: string): void;
}

export const openSelectRechargeMethodModal = (
  selectedJettonMaster: SelectRechargeMethodProps['selectedJettonMaster'],
  onSelectJettonMaster: SelectRechargeMethodProps['onSelectJettonMaster'],
) =>
  openSheet({
    path: '/select-recharge-method',
    component: SelectRechargeMethodModal,
    params: { selectedJettonMaster, onSelectJettonMaster },
  });

function SelectRechargeMethodModal({
  selectedJettonMaster,
  onSelectJettonMaster,
}: SelectRechargeMethodProps) {
  const close = useCloseModal();
  const ton = useBalancesState((state) => state.ton);
  const jettons = useRechargeJettons();
  const { format } = useHideableFormatter();

  // A plain function and not a component, hence the key on the item it returns. Leaving out
  // `jettonMaster` makes it the Toncoin row, which is keyed by its symbol.
  const renderMethod = (icon: ReactNode, symbol: string, balance: PlainAmount, jettonMaster?: string) => {
    // Masters are matched with compareAddresses rather than as strings. The Toncoin row has none
    // to match, so it counts as selected when no jetton is.
    const isSelected = jettonMaster
      ? compareAddresses(jettonMaster, selectedJettonMaster ?? '')
      : !selectedJettonMaster;
    return (
      <List.Item
        key={jettonMaster ?? symbol}
        leftContent={icon}
        title={symbol}
        subtitle={format(balance, { postfix: symbol })}
        rightContent={isSelected && <Icon name="ic-donemark-outline-28" color="accentBlue" />}
        role="radio"
        checked={isSelected}
        onPress={() => {
          // Reports the choice even when the row was already selected, so the caller's reset runs
          // then too.
          onSelectJettonMaster(jettonMaster);
          close?.();
        }}
      />
    );
  };
  return (
    <Modal>
      <Modal.Header title={t('battery.recharge_by_crypto.tokens')} />
      <Modal.ScrollView safeArea>
        <List>
          {jettons.map(({ jettonAddress, metadata, balance }) =>
            renderMethod(
              <JettonIcon uri={metadata.image} transparent />,
              metadata.symbol ?? '',
              balance,
              jettonAddress,
            ),
          )}
          {renderMethod(<TonIcon showDiamond />, 'TON', ton)}
        </List>
      </Modal.ScrollView>
    </Modal>
  );
}
