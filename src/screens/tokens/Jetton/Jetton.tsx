/*
 * Composes the screen of one jetton: a header, the activity history with the overview on top, and
 * in some cases a button to get USDT. The record and the history are looked up separately by the
 * same address, so the list is drawn even while there is no record. The button reports its height
 * back here, where it becomes the list's bottom padding.
 */
import { Screen } from '@verdane/uikit';
import { useState } from 'react';
import { Skeleton } from '@/legacy-uikit/Skeleton/Skeleton';
import { ActivityList } from '@/shared/activity/ActivityList';
import { ExplorerMenu } from '@/shared/outside-links/ExplorerMenu';
import { getAccountUrl } from '@/shared/outside-links/getAccountUrl';
import { UnverifiedTokenLabel } from '@/shared/tokens/UnverifiedTokenLabel';
import { asPlainAmount } from '@/utils/amounts/amount';
import type { Routes } from '@/utils/routes';
import { Address } from '@/wallet/address/Address';
import { useWallet } from '@/wallet/hooks';
import type { JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import { isMarkedUnverified } from '@/wallet/managers/token-trust';
import { isUsdt } from '../jetton-facts';
import { useHeldOrEmptied } from '../parts/useHeldOrEmptied';
import { GetUsdtButton } from './GetUsdtButton';
import { JettonOverview } from './JettonOverview';
import { useJetton, useJettonActivityList } from './jetton-hooks';

/**
 * Besides the amounts, the copy gives up `isTransferable`, which is what disables sending in the
 * overview.
 */
const emptyJetton = (jetton: JettonBalanceModel): JettonBalanceModel => ({
  ...jetton,
  balance: asPlainAmount('0'),
  lock: undefined,
  isTransferable: false,
});

export function Jetton({ jettonAddress }: Routes['Jetton']) {
  const wallet = useWallet();
  const jetton = useHeldOrEmptied(useJetton(jettonAddress), jettonAddress, emptyJetton);
  // The two callbacks are taken out because the list expects them under other names. The sections
  // and the paging state are spread onto it as they are.
  const { loadMore, reload, ...history } = useJettonActivityList(jettonAddress);
  // Stays 0 until the button has been laid out. A height of 80 then gives a padding of 96, so the
  // last entry can scroll clear of the button.
  const [buttonHeight, setButtonHeight] = useState(0);

  // Without a record this ends in a falsy value, which keeps both the button and the extra padding
  // away. A testnet wallet does not get the button either.
  const canGetUsdt = !wallet?.isTestnet && jetton?.uninit_jetton_wallet && isUsdt(jetton);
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
        contentContainerStyle={canGetUsdt && { paddingBottom: buttonHeight + 16 }}
      />
      {canGetUsdt && <GetUsdtButton usdt={jetton} onHeight={setButtonHeight} />}
    </Screen>
  );
}

/**
 * USDT is checked first, so it shows its network whatever its trust mark says.
 */
function renderSubtitle(jetton: JettonBalanceModel) {
  if (isUsdt(jetton)) return 'TON';
  return isMarkedUnverified(jetton) ? <UnverifiedTokenLabel /> : undefined;
}
