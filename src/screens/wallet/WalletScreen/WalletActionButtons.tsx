/*
 * Builds the row of main actions for a wallet, from sending to staking. Two kinds of limits shape
 * it: a testnet wallet does not see swap, buy and staking at all, while a watch-only wallet sees
 * its buttons but has those that need signing disabled.
 */
import { type ActionButtonItem, ActionButtons } from '@verdane/uikit';
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { openScanQR } from '@/navigation/routes/open';
import { useNavigation } from '@/navigation/useNavigation';
import { Events, SendAnalyticsFrom, trackEvent } from '@/store/analytics';
import { useFlags } from '@/wallet/config/flags';
import type { Wallet } from '@/wallet/Wallet';
import { handleScannedCode } from './handleScannedCode';

export const WalletActionButtons = memo(function WalletActionButtons({ wallet }: { wallet: Wallet }) {
  const { isWatchOnly, isTestnet } = wallet;
  // A remote flag that can take swap away without affecting the other buttons.
  const flags = useFlags(['disable_swap']);
  const nav = useNavigation();

  const buttons: ActionButtonItem[] = [
    {
      id: 'send',
      title: t('wallet.send_btn'),
      icon: 'ic-arrow-up-outline-28',
      disabled: isWatchOnly,
      // The same `from` goes to analytics and to the Send screen, so both name the same origin.
      onPress() {
        const from = SendAnalyticsFrom.WalletScreen;
        trackEvent(Events.SendOpen, { from });
        nav.go('Send', { from });
      },
    },
    {
      id: 'receive',
      title: t('wallet.receive_btn'),
      icon: 'ic-arrow-down-outline-28',
      // Stays enabled for a watch-only wallet, since receiving needs only the address.
      onPress: () => nav.go('ReceiveModal'),
    },
    {
      id: 'scan',
      title: t('wallet.scan_btn'),
      icon: 'ic-qr-viewfinder-outline-28',
      disabled: isWatchOnly,
      // The scanner gets the handler and passes the scanned code to it; nothing is processed here.
      onPress: () => openScanQR(handleScannedCode),
    },
    {
      id: 'swap',
      title: t('wallet.swap_btn'),
      icon: 'ic-swap-horizontal-outline-28',
      visible: !isTestnet && !flags.disable_swap,
      disabled: isWatchOnly,
      onPress: () => nav.openModal('Swap'),
    },
    {
      id: 'buy',
      title: t('wallet.buy_btn'),
      icon: 'ic-usd-outline-28',
      visible: !isTestnet,
      // Has no `disabled`, so a watch-only wallet can open it too.
      onPress: () => nav.openModal('Exchange'),
    },
    {
      id: 'staking',
      title: t('wallet.stake_btn'),
      icon: 'ic-staking-outline-28',
      visible: !isTestnet,
      disabled: isWatchOnly,
      // The event is sent on the tap itself, before the staking screen opens.
      onPress() {
        trackEvent('staking_open');
        nav.push('Staking');
      },
    },
  ];

  return <ActionButtons buttons={buttons} />;
});
