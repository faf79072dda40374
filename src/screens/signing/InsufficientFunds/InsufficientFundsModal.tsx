import { Modal, Steezy, View, WalletIcon } from '@verdane/uikit';
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { Button } from '@/legacy-uikit/Button';
import { Icon } from '@/legacy-uikit/icons/Icon';
import { SText, Text } from '@/legacy-uikit/Text';
import { navigation } from '@/navigation/navigation';
import { openExploreTab, openRefillBatteryModal } from '@/navigation/routes/open';
import { useNavigation } from '@/navigation/useNavigation';
import { useBatteryBalance } from '@/shared/battery/useBatteryBalance';
import { UnverifiedTokenLabel } from '@/shared/tokens/UnverifiedTokenLabel';
import { toShortName } from '@/utils/texts/text';
import { delay } from '@/utils/timing/delay';
import { config } from '@/wallet/config/config';
import { useWallet, useWallets } from '@/wallet/hooks/WalletContext';
import type { InsufficientFundsParams } from '@/wallet/send/funds';
import type { Wallet } from '@/wallet/Wallet';
import { describeShortfall } from './describeShortfall';

const CLOSING_MS = 550;

export const InsufficientFundsModal = memo(function InsufficientFundsModal(params: InsufficientFundsParams) {
  const { currency, isUnverified, walletIdentifier } = params;
  const nav = useNavigation();
  const battery = useBatteryBalance();
  const wallet = useShownWallet(walletIdentifier);
  const current = useWallet();

  const isTon = currency === undefined;
  const canBuy = !isUnverified && !wallet?.isTestnet && !current?.isTestnet;
  const offersBattery = isTon && battery.balance === '0' && !config.get('disable_battery');
  const buy = () => (isTon ? navigation.navigate('Exchange') : openExploreTab('defi'));

  async function closeAnd(open: () => void) {
    nav.goBack();
    await delay(CLOSING_MS);
    open();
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

function useShownWallet(walletIdentifier?: string) {
  const current = useWallet();
  return useWallets().find(({ identifier }) => identifier === walletIdentifier) ?? current;
}

/** Names the wallet when there are several. */
function Title({ wallet }: { wallet?: Wallet }) {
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

const styles = Steezy.create({
  content: { alignItems: 'center', paddingTop: 48, paddingHorizontal: 32, paddingBottom: 32 },
  title: { marginTop: 12, marginBottom: 4 },
  walletIcon: { transform: [{ translateY: 3 }] },
  emoji: { fontSize: 22, lineHeight: 26 },
  buttons: { gap: 16, paddingHorizontal: 16, paddingBottom: 16 },
});
