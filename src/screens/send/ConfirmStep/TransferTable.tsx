import { copyText, Steezy, View, WalletIcon } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { t } from '@/i18n/translator';
import { Highlight } from '@/legacy-uikit/Highlight';
import { Icon } from '@/legacy-uikit/icons/Icon';
import { List } from '@/legacy-uikit/List/List';
import { SkeletonLine } from '@/legacy-uikit/Skeleton/Skeleton';
import { SText, Text } from '@/legacy-uikit/Text';
import type { CurrencyToSend } from '@/shared/tokens/useCurrencyToSend';
import { useFiatValue } from '@/shared/tokens/useTokenPrice';
import { WholeAddress } from '@/shared/WholeAddress';
import { CryptoCurrencies } from '@/utils/currencies';
import { maskifyTonAddress } from '@/wallet/address/helpers';
import { useWallet, useWallets } from '@/wallet/hooks/WalletContext';
import { TokenType } from '@/wallet/model/TokenType';
import {
  approximately,
  formatExactly,
  formatFee,
  getArrivingAmount,
  isSendingAllTon,
  type Spending,
} from '../amounts';
import type { FeeQuote } from '../fee-quote';
import { getRecipientName, type TransferDraft } from '../transfer';
import { GaslessToggle } from './GaslessToggle';

interface TransferTableProps {
  draft: TransferDraft;
  address: string;
  spending: Spending;
  token: CurrencyToSend;
  quote: FeeQuote;
  isPreparing: boolean;
  isSending: boolean;
}

/** Who gets how much, and what it costs. */
export function TransferTable(props: TransferTableProps) {
  const { draft, address } = props;
  const wallet = useWallet();
  const hasOtherWallets = useWallets().length > 1;
  const name = getRecipientName(draft);

  return (
    <List>
      {wallet && hasOtherWallets && (
        <Row label={t('send_screen_steps.comfirm.wallet')}>
          <WalletIcon value={wallet.config.emoji} size={20} emojiStyle={styles.emoji.static} />
          <Value numberOfLines={1}>{wallet.config.name}</Value>
        </Row>
      )}
      {!!name && (
        <Row label={t('confirm_sending_recipient')}>
          <Value>{name}</Value>
        </Row>
      )}
      <Row
        label={t(name ? 'confirm_sending_recipient_address' : 'confirm_sending_recipient')}
        detail={<WholeAddress address={address} fontSize={14} color="textSecondary" textAlign="right" />}
        onPress={copyText(address, t('address_copied'))}
      >
        <Value>{maskifyTonAddress(address)}</Value>
      </Row>
      <AmountRow {...props} />
      <FeeRow {...props} />
      {draft.comment !== '' && (
        <Row
          label={t('send_screen_steps.comfirm.comment_label')}
          mark={
            draft.isCommentEncrypted && (
              <View role="img" accessibilityLabel={t('send_screen_steps.comfirm.comment_label_encrypted')}>
                <Icon name="ic-lock-16" color="accentPositive" />
              </View>
            )
          }
          onPress={copyText(draft.comment)}
        >
          <Value>{draft.comment}</Value>
        </Row>
      )}
    </List>
  );
}

function AmountRow({ spending, token: { decimals, currencyTitle }, quote }: TransferTableProps) {
  const amount = getArrivingAmount(spending, quote);
  const fiat = useFiatValue(spending.currency, amount, decimals);
  const text = formatExactly(amount, decimals, currencyTitle);
  return (
    <Row
      label={t('confirm_sending_amount')}
      subvalue={`≈ ${fiat.formatted.totalFiat}`}
      onPress={copyText(formatExactly(amount, decimals))}
    >
      <Value>{isSendingAllTon(spending) ? approximately(text) : text}</Value>
    </Row>
  );
}

function FeeRow({ draft, token, quote, isPreparing, isSending }: TransferTableProps) {
  const { fee, customFeeCurrency } = quote;
  const chainCurrency = draft.tokenType === TokenType.USDT ? 'USDT' : CryptoCurrencies.Ton;
  const fiat = useFiatValue(customFeeCurrency?.jetton_master ?? chainCurrency, fee);

  const payer = quote.isBattery ? (
    <Text variant="body2" color="foregroundSecondary">
      {t('send_screen_steps.comfirm.will_be_paid_with_battery')}
    </Text>
  ) : (
    quote.supportsGasless &&
    !quote.isForcedGasless && (
      <GaslessToggle currencyTitle={token.currencyTitle} isGasless={quote.isGasless} disabled={isSending} />
    )
  );

  return (
    <Row
      label={t('confirm_sending_fee')}
      note={payer}
      subvalue={fee === '0' || isPreparing ? undefined : `≈ ${fiat.formatted.totalFiat}`}
    >
      {isPreparing ? <SkeletonLine /> : <Value>{formatFee(quote)}</Value>}
    </Row>
  );
}

interface RowProps {
  label: string;
  /** Follows the label. */
  mark?: ReactNode;
  children: ReactNode;
  /** The second line's left and right side. */
  note?: ReactNode;
  subvalue?: string;
  /** Below both lines, as wide as the row. */
  detail?: ReactNode;
  onPress?(): void;
}

function Row({ label, mark, children, note, subvalue, detail, onPress }: RowProps) {
  const content = (
    <View style={styles.row}>
      <View style={styles.line}>
        <View style={styles.label}>
          <Text color="foregroundSecondary">{label}</Text>
          {mark}
        </View>
        <View style={styles.value}>{children}</View>
      </View>
      {!!(note || subvalue) && (
        <View style={styles.line}>
          {note}
          <View style={styles.value}>
            <Text variant="body2" color="foregroundSecondary">
              {subvalue}
            </Text>
          </View>
        </View>
      )}
      {detail}
    </View>
  );
  return onPress ? <Highlight onPress={onPress}>{content}</Highlight> : content;
}

function Value(props: { children: string; numberOfLines?: number }) {
  return <SText {...props} variant="label1" textAlign="right" style={styles.valueText} />;
}

const styles = Steezy.create({
  row: { padding: 16 },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  value: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  // A word longer than the row, such as an invoice's id, wraps.
  valueText: { flexShrink: 1, minWidth: 0 },
  emoji: { fontSize: 20, lineHeight: 24 },
});
