/*
 * Lets the user pick a number of vouchers, shows their total and asks for a signature over one
 * burn message for each. The chosen number is limited again at every render by what the wallet
 * still holds, and the counter, the total and the messages all follow from that limited number. On
 * continuing, the burn date is checked first, then the messages are built, then the signature is
 * requested.
 */
import { Button, Icon, List, Modal, Steezy, Text, TouchableOpacity, View } from '@verdane/uikit';
import { useState } from 'react';
import { t } from '@/i18n/translator';
import { createOpenHere } from '@/navigation/open-requests';
import { findVouchers, getVouchersTotal } from '@/shared/collectibles/vouchers';
import { openOutsideLink } from '@/shared/outside-links/outside-links';
import { HideableImage } from '@/shared/privacy/HideableImage';
import { Toast } from '@/store/toast';
import { formatter } from '@/utils/amounts/formatter';
import type { Routes } from '@/utils/routes';
import { BatterySupportedTransaction } from '@/wallet/battery/BatteryManager';
import { config } from '@/wallet/config/config';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useNftsState } from '@/wallet/hooks/wallet-state';
import { requestSignature } from '../requestSignature';
import { checkBurnDate, createBurnMessage } from './burn';

const MAX_VOUCHERS = 4;

/** Chooses how many vouchers to exchange, and has the exchange signed. */
export function BurnVouchersModal({ max = false }: Routes['/burn-vouchers']) {
  const wallet = useWallet();
  const vouchers = useNftsState(({ accountNfts }) => findVouchers(accountNfts));
  // The smaller of the holdings and the limit: 7 vouchers give 4, 2 give 2, and none give 0, which
  // also disables the continue button.
  const cap = Math.min(vouchers.length, MAX_VOUCHERS);
  const [chosen, setChosen] = useState(max ? cap : 1);
  // An exchange that has gone through leaves fewer.
  const count = Math.min(chosen, cap);
  // The first ones in the list's order are taken. With 4 chosen and 2 left, count is 2, so the
  // slice never promises more than there is.
  const selected = vouchers.slice(0, count);
  // Undefined when there are no vouchers or the first one has no preview of this size.
  const picture = vouchers[0]?.previews?.find(({ resolution }) => resolution === '500x500')?.url;

  const exchange = async () => {
    // Created at the press, before the first await, and not after the date check, which may take a
    // while.
    const open = createOpenHere();
    // checkBurnDate shows its own toast when it is too early, so this just returns.
    if (!wallet || !(await checkBurnDate(wallet))) return;
    try {
      // createBurnMessage throws when a voucher's index or its burn address isn't known. One such
      // voucher stops the whole exchange before a signature is asked for, and the user gets the
      // general toast.
      const messages = selected.map((voucher) => createBurnMessage(wallet, voucher));
      const { supportedTransactions } = wallet.battery.state.data;
      const options = {
        experimentalWithBattery: supportedTransactions[BatterySupportedTransaction.NFT],
        response_options: { broadcast: false },
      };
      await requestSignature(wallet, messages, options, open);
    } catch {
      Toast.fail(t('error_occurred'));
    }
  };

  return (
    <Modal>
      <Modal.Header />
      <Modal.Content safeArea>
        <View style={styles.head}>
          <HideableImage uri={picture} style={styles.picture} />
          <Text role="heading" type="h2" textAlign="center">
            {t('notcoin.exchange_title')}
          </Text>
          <Text color="textSecondary" textAlign="center">
            {t('notcoin.exchange_subtitle')}
          </Text>
        </View>
        <View style={styles.body}>
          <List indent={false}>
            <List.Item
              title={t('notcoin.count')}
              subtitle={t('notcoin.count_max')}
              hasPressableChildren
              rightContent={<Counter count={count} cap={cap} onChange={setChosen} />}
            />
            <List.Item
              title={t('notcoin.total_amount')}
              value={formatter.format(getVouchersTotal(selected), { currency: 'NOT', withoutTruncate: true })}
            />
          </List>
          <Button title={t('continue')} disabled={count === 0} onPress={exchange} />
          <Button
            color="secondary"
            title={t('notcoin.all')}
            onPress={() => openOutsideLink(config.get('verdane_pro_url'))}
          />
        </View>
      </Modal.Content>
    </Modal>
  );
}

/**
 * The count is already limited by the caller, so it lies between 0 and cap.
 */
interface CounterProps {
  count: number;
  cap: number;
  onChange(count: number): void;
}

/**
 * Keeps no state of its own. Minus stops at 1 and plus at cap; with a cap of 0 both are disabled.
 * New values start from the limited count, so with 4 chosen but 2 left, minus gives 1 and not 3.
 */
function Counter({ count, cap, onChange }: CounterProps) {
  return (
    <View style={styles.counter}>
      <Step icon="ic-minus-16" disabled={count <= 1} onPress={() => onChange(count - 1)} />
      <Text type="label1">{String(count)}</Text>
      <Step icon="ic-plus-16" disabled={count >= cap} onPress={() => onChange(count + 1)} />
    </View>
  );
}

interface StepProps {
  icon: 'ic-minus-16' | 'ic-plus-16';
  disabled: boolean;
  onPress(): void;
}

/**
 * The icon has no text, so the label gives screen readers a sign to read. The hitSlop of 4 on each
 * side widens the 36-point button to a touch area of 44.
 */
const Step = ({ icon, disabled, onPress }: StepProps) => (
  <TouchableOpacity
    role="button"
    accessibilityLabel={icon === 'ic-plus-16' ? '+' : '−'}
    disabled={disabled}
    onPress={onPress}
    hitSlop={4}
    style={[styles.step, disabled && styles.disabled]}
  >
    <Icon name={icon} color="iconPrimary" />
  </TouchableOpacity>
);

/**
 * In the counter the two 36-wide steps leave 40 of the 112 for the number, so the width holds
 * still while the digits change.
 */
const styles = Steezy.create(({ colors, corners }) => ({
  head: { alignItems: 'center', gap: 4, paddingTop: 48, paddingHorizontal: 32, paddingBottom: 32 },
  picture: { width: 96, height: 96, marginBottom: 16, borderRadius: corners.large, overflow: 'hidden' },
  body: { gap: 16, paddingHorizontal: 16, paddingBottom: 16 },
  counter: {
    width: 112,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: corners.small,
    backgroundColor: colors.backgroundContentTint,
  },
  step: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
}));
