/*
 * Tells the user that a request names another address than the current wallet's. If one of the
 * user's wallets has that address, a button switches to it and has the request made again through
 * onSwitchAddress; otherwise the sheet can only be closed. The sheet goes down first, then the
 * wallet changes, and the request follows last.
 */
import { Button, Icon, Modal, Steezy, Text, View, WALLET_ICONS } from '@verdane/uikit';
import { useRef } from 'react';
import { t } from '@/i18n/translator';
import { useLeave } from '@/navigation/open-requests';
import { useNavigation } from '@/navigation/useNavigation';
import type { Routes } from '@/utils/routes';
import { delay } from '@/utils/timing/delay';
import { useWallets } from '@/wallet/hooks/WalletContext';
import { Address, vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';

const RETRY_DELAY_MS = 100;

/** On one line. An icon's name would be printed as it stands, so only an emoji goes in front. */
function formatName({ config: { emoji, name } }: Wallet) {
  // The emoji field may hold the name of an icon instead of an emoji.
  const isIcon = WALLET_ICONS.some((icon) => icon === emoji);
  // Non-breaking spaces hold it together: the emoji, the space after it and a name such as "My
  // wallet" wrap as one piece.
  return (isIcon ? name : `${emoji} ${name}`).replaceAll(' ', '\u00a0');
}

/**
 * Without a matching wallet the description names the wanted address in its short form, so source
 * must be an address that can be parsed.
 */
function getTexts(wallet: Wallet | undefined, source: string) {
  if (wallet) {
    return {
      title: t('txActions.signRaw.addressMismatch.switchWallet.title', { value: formatName(wallet) }),
      description: t('txActions.signRaw.addressMismatch.switchWallet.description'),
      close: t('txActions.signRaw.addressMismatch.switchWallet.close'),
    };
  }
  const address = Address.parse(source).toShort();
  return {
    title: t('txActions.signRaw.addressMismatch.wrongWallet.title'),
    description: t('txActions.signRaw.addressMismatch.wrongWallet.description', { address }),
    close: t('txActions.signRaw.addressMismatch.wrongWallet.close'),
  };
}

export function AddressMismatchModal({ source, onSwitchAddress }: Routes['AddressMismatch']) {
  const nav = useNavigation();
  const leave = useLeave();
  // Undefined when no wallet matches; this decides both the texts and whether the switch button is
  // there.
  const wallet = useWallets().find(({ address }) => Address.compare(address.ton.raw, source));
  // A ref, since a second tap may come before the next render. It is not reset: the sheet closes
  // after the first tap.
  const isSwitching = useRef(false);
  const texts = getTexts(wallet, source);

  const switchWallet = async ({ identifier }: Wallet) => {
    if (isSwitching.current) return;
    isSwitching.current = true;
    // It may still be going down when the request is made anew.
    leave(false);
    nav.goBack();
    // Awaited, because a request made before the switch is through would meet the old wallet and
    // the same mismatch again.
    await vd.switchWallet(identifier);
    await delay(RETRY_DELAY_MS);
    // Reached only by switching. The close button goes back without calling it.
    onSwitchAddress();
  };

  return (
    <Modal>
      <Modal.Header />
      <Modal.Content safeArea>
        <View style={styles.texts}>
          <Icon name="ic-exclamationmark-circle-84" color="iconSecondary" />
          <Text role="heading" type="h2" textAlign="center">
            {texts.title}
          </Text>
          <Text type="body1" color="textSecondary" textAlign="center">
            {texts.description}
          </Text>
        </View>
        {wallet && (
          <Button
            title={t('txActions.signRaw.addressMismatch.switchWallet.switch')}
            indent
            onPress={() => switchWallet(wallet)}
          />
        )}
        <Button title={texts.close} color="secondary" indent onPress={() => nav.goBack()} />
      </Modal.Content>
    </Modal>
  );
}

const styles = Steezy.create({
  texts: { alignItems: 'center', gap: 8, paddingTop: 48, paddingHorizontal: 32, paddingBottom: 32 },
});
