/*
 * Tells the user that the balance does not cover a payment, and offers ways to top up where they
 * would help. describeShortfall writes the amounts, and Title names the wallet concerned. Both
 * buttons go through closeAnd, which takes the sheet down before it opens the next screen.
 */
import { Modal, Steezy, View, WalletIcon } from '@verdane/uikit';
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { Button } from '@/legacy-uikit/Button';
import { Icon } from '@/legacy-uikit/icons/Icon';
import { SText, Text } from '@/legacy-uikit/Text';
import { navigation } from '@/navigation/navigation';
import { createOpenHere, useLeave } from '@/navigation/open-requests';
import { openExploreTab, openRefillBatteryModal } from '@/navigation/routes/open';
import { useNavigation } from '@/navigation/useNavigation';
import { interactions } from '@/platform/system/interactions';
import { useBatteryBalance } from '@/shared/battery/useBatteryBalance';
import { UnverifiedTokenLabel } from '@/shared/tokens/UnverifiedTokenLabel';
import { toShortName } from '@/utils/texts/text';
import { delay } from '@/utils/timing/delay';
import { config } from '@/wallet/config/config';
import { useWallet, useWallets } from '@/wallet/hooks/WalletContext';
import type { InsufficientFundsParams } from '@/wallet/send/funds';
import type { Wallet } from '@/wallet/Wallet';
import { describeShortfall } from './describeShortfall';

/** An iPhone closes a screen that opens earlier together with the sheet. */
const CLOSING_MS = 800;

export const InsufficientFundsModal = memo(function InsufficientFundsModal(params: InsufficientFundsParams) {
  // The wallet is the one that should have paid, which need not be the current one.
  const { currency, isUnverified, walletIdentifier } = params;
  const nav = useNavigation();
  const leave = useLeave();
  const battery = useBatteryBalance();
  // Undefined if the wallet is no longer in the list. It then doesn't match the current wallet's
  // address, and neither button is offered.
  const wallet = useWallets().find(({ identifier }) => identifier === walletIdentifier);
  // What is bought goes to the current wallet. Two wallets of the list may be the same account.
  const isCurrent = useWallet()?.bounceableAddress === wallet?.bounceableAddress;

  // A missing currency stands for TON; a token comes with its own.
  const isTon = currency === undefined;
  // An unverified token gets the warning label instead of an offer to buy it, and on a testnet
  // wallet there is nothing to buy.
  const canBuy = isCurrent && !isUnverified && !wallet?.isTestnet;
  // Only for TON, and only when the battery is empty: the balance is a string, so it is compared
  // with '0'.
  const offersBattery = isCurrent && isTon && battery.balance === '0' && !config.get('disable_battery');
  // TON is bought on the exchange screen; for a token the user is sent to the "defi" tab of the
  // explorer.
  const buy = () => (isTon ? navigation.navigate('Exchange') : openExploreTab('defi'));

  // The order matters. leave and createOpenHere are called while the sheet is still the current
  // screen, before goBack takes it away. The next screen then waits for the closing time and for
  // running interactions, and open decides whether it may still be shown.
  async function closeAnd(show: () => void) {
    leave(false);
    const open = createOpenHere();
    nav.goBack();
    await delay(CLOSING_MS);
    interactions.runAfter(() => void open(show));
  }

  return (
    <Modal>
      <Modal.Header />
      <Modal.Content>
        <View style={styles.content}>
          <Icon name="ic-exclamationmark-circle-84" />
          <Title wallet={wallet} />
          <Text variant="body1" color="foregroundSecondary" textAlign="center">
            {describeShortfall(params)}
          </Text>
          {isUnverified && <UnverifiedTokenLabel />}
        </View>
      </Modal.Content>
      <Modal.Footer>
        <View style={styles.buttons}>
          {offersBattery && (
            <Button onPress={() => closeAnd(openRefillBatteryModal)}>
              {t('txActions.signRaw.insufficientFunds.rechargeBattery')}
            </Button>
          )}
          {canBuy && (
            <Button mode="secondary" onPress={() => closeAnd(buy)}>
              {t('txActions.signRaw.insufficientFunds.rechargeWallet', { currency: currency ?? 'TON' })}
            </Button>
          )}
        </View>
      </Modal.Footer>
    </Modal>
  );
});

/** Names the wallet when there are several. */
function Title({ wallet }: { wallet?: Wallet }) {
  // With a single wallet, or an unknown one, the general title is enough. With two or more, the
  // icon and the shortened name say which of them is short of funds.
  const wallets = useWallets();

  return (
    <SText variant="h2" textAlign="center" accessibilityRole="header" style={styles.title}>
      {wallet && wallets.length > 1 ? (
        <>
          {t('txActions.signRaw.insufficientFunds.title_multiwallet')}{' '}
          <View style={styles.walletIcon}>
            <WalletIcon value={wallet.config.emoji} size={24} emojiStyle={styles.emoji.static} />
          </View>{' '}
          {toShortName(wallet.config.name)}
        </>
      ) : (
        t('txActions.signRaw.insufficientFunds.title')
      )}
    </SText>
  );
}

/**
 * The shift of 3 lowers the icon, which sits inside a line of text, towards the middle of the
 * letters.
 */
const styles = Steezy.create({
  content: { alignItems: 'center', paddingTop: 48, paddingHorizontal: 32, paddingBottom: 32 },
  title: { marginTop: 12, marginBottom: 4 },
  walletIcon: { transform: [{ translateY: 3 }] },
  emoji: { fontSize: 22, lineHeight: 26 },
  buttons: { gap: 16, paddingHorizontal: 16, paddingBottom: 16 },
});
