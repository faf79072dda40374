/*
 * Shows a transfer that is already filled in and sends it after confirmation, with no steps to
 * edit it. The outer component settles which wallet pays; the inner one draws the rows and hands
 * its send task to the action footer. That task asks, checks and sends in this order, and a
 * rejection at one stage keeps the later ones from running.
 */
import { FastImage, Modal, Steezy, Text, View } from '@verdane/uikit';
import { useState } from 'react';
import { t } from '@/i18n/translator';
import { List } from '@/legacy-uikit/List/List';
import { toAmountValue } from '@/shared/components/AmountInput/useAmountField';
import { useExchangeMethodInfo } from '@/shared/exchange/fiat-methods';
import { checkTransfer } from '@/shared/recipient/checkTransfer';
import { ActionFooter } from '@/shared/signing/ActionFooter/ActionFooter';
import { useActionFooter } from '@/shared/signing/ActionFooter/useActionFooter';
import { AddressRow, Row, Value } from '@/shared/transfer/TransferList';
import { CryptoCurrencies, Decimals } from '@/utils/amounts/currencies';
import { formatCryptoCurrency } from '@/utils/amounts/currency';
import { useUnmountSignal } from '@/utils/hooks/useUnmountSignal';
import { useWallet } from '@/wallet/hooks/WalletContext';
import type { Wallet } from '@/wallet/Wallet';
import { approximately } from './amounts';
import { confirmWarnings } from './ConfirmStep/warnings';
import type { ProviderTransfer } from './feature';
import { sendCoins } from './sendCoins';
import { useCurrencyToSend } from './useCurrencyToSend';

/** Sends the Toncoin that a provider's page asks for, from the wallet that the page was opened for. */
export function NewConfirmSending(transfer: ProviderTransfer) {
  const current = useWallet();
  // useState keeps the first value, so switching the wallet while the screen is open does not
  // change who pays. A wallet missing on the first render stays missing, and the screen stays
  // empty.
  const [wallet] = useState(current);
  return wallet ? <Confirmation wallet={wallet} transfer={transfer} /> : null;
}

function Confirmation({ wallet, transfer }: { wallet: Wallet; transfer: ProviderTransfer }) {
  const { address, amount, comment, fee, methodId } = transfer;
  // May find nothing for the id; then the header with logo and title is left out and the transfer
  // works as before.
  const method = useExchangeMethodInfo(methodId);
  const { currencyTitle, decimals } = useCurrencyToSend(transfer.currency, transfer.tokenType);
  const { footerRef, onConfirm } = useActionFooter(wallet);
  const untilClosed = useUnmountSignal();

  const send = onConfirm(async ({ startLoading }) => {
    // The balance is read when the button is pressed, not when the screen was drawn. The plain
    // amount is wrapped because the warnings expect the value shape of an amount field; sendCoins
    // further down gets the plain one.
    const spending = { ...transfer, amount: toAmountValue(amount), balance: wallet.balances.state.data.ton };
    // The fee is the only part of a quote known here. Backing out rejects, so the footer does not
    // start loading.
    await confirmWarnings(spending, { fee }, wallet.isLockup);
    startLoading();
    // Has to finish before sendCoins, since a failed check must stop the transfer. It gets the
    // whole transfer, expiry included; the two fixed values say that no account info was loaded
    // and that the comment goes unencrypted.
    await checkTransfer(wallet, { ...transfer, recipientAccountInfo: null, isCommentEncrypted: false });
    const walletIdentifier = wallet.identifier;
    // The signal is read from the ref at this point, after the question and the check, and ties
    // the sending to the life of this screen.
    await sendCoins({ ...transfer, walletIdentifier, decimals, signal: untilClosed.current });
  });

  // A fee of "0" stands for unknown and is shown as "? TON"; any other is marked as approximate.
  // The message row appears only for a comment that is not empty.
  return (
    <Modal>
      <Modal.Header />
      <Modal.ScrollView>
        {method && (
          <View style={styles.header}>
            <FastImage source={method.icon_url} alt="" style={styles.logo} />
            <Text role="heading" type="h3" textAlign="center">
              {t('confirm_sending_method_title', { name: method.title })}
            </Text>
          </View>
        )}
        <List>
          <AddressRow label={t('confirm_sending_recipient')} address={address} />
          <Row label={t('confirm_sending_amount')}>
            <Value>{formatCryptoCurrency(amount, currencyTitle, decimals)}</Value>
          </Row>
          <Row label={t('confirm_sending_fee')}>
            <Value>
              {fee === '0'
                ? '? TON'
                : approximately(formatCryptoCurrency(fee, CryptoCurrencies.Ton, Decimals.ton))}
            </Value>
          </Row>
          {comment !== '' && (
            <Row label={t('confirm_sending_message')}>
              <Value>{comment}</Value>
            </Row>
          )}
        </List>
      </Modal.ScrollView>
      <Modal.Footer>
        <ActionFooter ref={footerRef} redirectToActivity={false} onPressConfirm={send} />
      </Modal.Footer>
    </Modal>
  );
}

const styles = Steezy.create({
  header: { alignItems: 'center', gap: 20, paddingTop: 48, paddingHorizontal: 32, paddingBottom: 32 },
  logo: { width: 72, height: 72, borderRadius: 18 },
});
