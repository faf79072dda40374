/*
 * Lays out the rows of a transfer: the shared list gets the draft and recipient, and the amount
 * and fee rows are added as its children. Both rows read the same quote, so a new estimate reaches
 * them together. The amount row counts with the spending it is given, whose balance may differ
 * from the live one.
 */
import { copyText } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { SkeletonLine } from '@/legacy-uikit/Skeleton/Skeleton';
import { Text } from '@/legacy-uikit/Text';
import type { SendRecipient } from '@/shared/recipient/types';
import { useFiatValue } from '@/shared/tokens/useTokenPrice';
import { Row, TransferList, Value } from '@/shared/transfer/TransferList';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { getRateKey, TokenType } from '@/wallet/model/TokenType';
import {
  approximately,
  formatExactly,
  formatFee,
  getArrivingAmount,
  isSendingAllTon,
  type Spending,
} from '../amounts';
import type { FeeQuote } from '../fee-quote';
import type { TransferDraft } from '../transfer';
import type { CurrencyToSend } from '../useCurrencyToSend';
import { GaslessToggle } from './GaslessToggle';

interface TransferTableProps {
  draft: TransferDraft;
  recipient: SendRecipient;
  spending: Spending;
  token: CurrencyToSend;
  quote: FeeQuote;
  isPreparing: boolean;
  isSending: boolean;
}

/** Who gets how much, and what it costs. */
export const TransferTable = (props: TransferTableProps) => (
  <TransferList {...props.draft} recipient={props.recipient}>
    <AmountRow {...props} />
    <FeeRow {...props} />
  </TransferList>
);

/**
 * Shows what arrives, which is worked out from the spending and the quote and need not equal the
 * amount typed. A press copies the number without the currency: "1,234.5678 USDT" is shown, and
 * the title is left out of the copy. Without a rate key the price line is dropped, though the hook
 * still has to run.
 */
function AmountRow({ spending, token: { decimals, currencyTitle }, quote }: TransferTableProps) {
  const amount = getArrivingAmount(spending, quote);
  const rateKey = getRateKey(spending);
  const fiat = useFiatValue(rateKey, amount, decimals);
  const text = formatExactly(amount, decimals, currencyTitle);
  return (
    <Row
      label={t('confirm_sending_amount')}
      subvalue={rateKey ? `≈ ${fiat.formatted.totalFiat}` : undefined}
      onPress={copyText(formatExactly(amount, decimals))}
    >
      <Value>{isSendingAllTon(spending) ? approximately(text) : text}</Value>
    </Row>
  );
}

function FeeRow({ draft, token, quote, isPreparing, isSending }: TransferTableProps) {
  const { fee, customFeeCurrency } = quote;
  const isOnTron = draft.tokenType === TokenType.USDT;
  const chainCurrency = isOnTron ? 'USDT' : CryptoCurrencies.Ton;
  // A fee in a custom currency is priced by that jetton's master address, any other by the
  // currency of the chain.
  const fiat = useFiatValue(customFeeCurrency?.jetton_master ?? chainCurrency, fee);

  // Battery wins over the gasless switch. The switch appears only where gasless is supported and
  // not forced, since a forced one leaves no choice; otherwise the row has no note.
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

  // During an estimate the skeleton replaces the fee and the price is hidden, so figures of an
  // earlier quote are not taken for the new ones. A fee of "0" means unknown and gets no price
  // either.
  return (
    <Row
      label={t('confirm_sending_fee')}
      note={payer}
      subvalue={fee === '0' || isPreparing || isOnTron ? undefined : `≈ ${fiat.formatted.totalFiat}`}
    >
      {isPreparing ? <SkeletonLine /> : <Value>{formatFee(quote, chainCurrency.toUpperCase())}</Value>}
    </Row>
  );
}
