import { Icon, Screen, Steezy, Text, TouchableOpacity } from '@verdane/uikit';
import { useState } from 'react';
import { t } from '@/i18n/translator';
import { Skeleton } from '@/legacy-uikit/Skeleton/Skeleton';
import { ActivityList } from '@/shared/activity/ActivityList';
import { ExplorerMenu } from '@/shared/outside-links/ExplorerMenu';
import { getAccountUrl } from '@/shared/outside-links/getAccountUrl';
import { openUnverifiedTokenDetailsModal } from '@/shared/tokens/openUnverifiedTokenDetailsModal';
import { asPlainAmount } from '@/utils/amounts/amount';
import type { Routes } from '@/utils/routes';
import { Address } from '@/wallet/address/Address';
import { useWallet } from '@/wallet/hooks';
import type { JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import { isMarkedUnverified, isUsdt } from '../jetton-facts';
import { useHeldOrEmptied } from '../parts/useHeldOrEmptied';
import { GetUsdtButton } from './GetUsdtButton';
import { JettonOverview } from './JettonOverview';
import { useJetton, useJettonActivityList } from './jetton-hooks';

const emptyJetton = (jetton: JettonBalanceModel): JettonBalanceModel => ({
  ...jetton,
  balance: asPlainAmount('0'),
  lock: undefined,
  isTransferable: false,
});

export function Jetton({ jettonAddress }: Routes['Jetton']) {
  const wallet = useWallet();
  const jetton = useHeldOrEmptied(useJetton(jettonAddress), jettonAddress, emptyJetton);
  const { loadMore, reload, ...history } = useJettonActivityList(jettonAddress);
  const [buttonHeight, setButtonHeight] = useState(0);

  const isUsdtPlaceholder = jetton?.uninit_jetton_wallet && isUsdt(jetton);
  const accountUrl = wallet && getAccountUrl(wallet.address.ton.friendly, wallet.isTestnet);

  return (
    <Screen>
      <Screen.Header
        title={jetton?.metadata.symbol || Address.toShort(jettonAddress)}
        subtitle={jetton && renderSubtitle(jetton)}
        rightContent={
          jetton && accountUrl && <ExplorerMenu url={`${accountUrl}/jetton/${jetton.jettonAddress}`} />
        }
      />
      <ActivityList
        {...history}
        safeArea
        onLoadMore={loadMore}
        onReload={reload}
        ListHeaderComponent={jetton && <JettonOverview jetton={jetton} />}
        ListLoaderComponent={<Skeleton.List />}
        contentContainerStyle={isUsdtPlaceholder && { paddingBottom: buttonHeight + 16 }}
      />
      {isUsdtPlaceholder && <GetUsdtButton usdt={jetton} onHeight={setButtonHeight} />}
    </Screen>
  );
}

function renderSubtitle(jetton: JettonBalanceModel) {
  if (isUsdt(jetton)) return 'TON';
  if (!isMarkedUnverified(jetton)) return undefined;
  return (
    <TouchableOpacity hitSlop={4} onPress={openUnverifiedTokenDetailsModal} style={styles.unverified}>
      <Text type="body2" color="accentOrange">
        {t('approval.unverified_token')}
      </Text>
      <Icon name="ic-information-circle-12" color="accentOrange" />
    </TouchableOpacity>
  );
}

const styles = Steezy.create({ unverified: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
