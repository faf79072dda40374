/*
 * Shows amounts that can be hidden and three amount inputs set up for extreme cases. The switch
 * writes to the privacy store, and the hideable amount and image get no flag from here. Each input
 * keeps its own state in Field, so typing in one leaves the others alone.
 */
import { Icon, List, Steezy, Switch, View } from '@verdane/uikit';
import { useState } from 'react';
import { AmountInput, type AmountInputProps } from '@/shared/components/AmountInput/AmountInput';
import { HideableAmount } from '@/shared/privacy/HideableAmount';
import { HideableImage } from '@/shared/privacy/HideableImage';
import { usePrivacyStore } from '@/store/privacy';
import { asPlainAmount } from '@/utils/amounts/amount';
import { toTypedAmount } from '@/utils/amounts/input';
import { SampleItem } from '../SampleItem';
import { AmountSample } from './AmountSample';

/**
 * The markup is percent-encoded because its quotes, spaces and angle brackets can't stand raw in a
 * URI.
 */
const picture = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="64" height="64"><path fill="teal" d="M0 0h64v64H0z"/><path fill="gold" d="M32 12l20 40H12z"/></svg>')}`;

export function AmountSection() {
  const { hiddenAmounts, actions } = usePrivacyStore();
  // The first input has 16 digits and a 16-letter currency, far above the default balance of 100.
  // The second starts at the smallest step of 9 decimals. The third starts at 5, below its minimum
  // of 50, and is worth 5 × 160 = 800 in fiat without decimals.
  return (
    <View style={styles.column}>
      <List indent={false}>
        <List.Item
          title="Hide amounts"
          rightContent={
            <Switch
              accessibilityLabel="Hide amounts"
              value={hiddenAmounts}
              onChange={actions.toggleHiddenAmounts}
            />
          }
        />
        <List.Item
          leftContent={<HideableImage uri={picture} style={styles.picture} imageStyle={styles.rounded} />}
          title="Savings"
          value={<HideableAmount variant="label1">98,765.43 TON</HideableAmount>}
        />
        <SampleItem title="An amount in steps" Sample={AmountSample} />
      </List>
      <Field start="1234567890123456" currencyTitle="WWWWWWWWWWWWWWWW" fiatRate={1234567.89} />
      <Field
        start="0.000000001"
        balance={asPlainAmount('0.999999999')}
        currencyTitle="tsTON"
        withCoinSelector
      />
      <Field
        start="5"
        minAmount={asPlainAmount('50')}
        fiatRate={160}
        fiatDecimals={0}
        customCurrency={(size) => <Icon name="ic-flash-16" size={size === 'large' ? 28 : 16} />}
        withMaxButton={false}
        hideSwap
      />
    </View>
  );
}

/**
 * The props are spread last, so a caller's balance or currency replaces the default, and even an
 * explicit undefined would.
 */
function Field({ start, ...props }: Partial<AmountInputProps> & { start: string }) {
  // Reads start on the first render only. The 9 has to agree with the decimals given to the input
  // below.
  const [amount, setAmount] = useState({ value: toTypedAmount(asPlainAmount(start), 9), all: false });
  return (
    <View style={styles.field}>
      <AmountInput
        amount={amount}
        setAmount={setAmount}
        balance={asPlainAmount('100')}
        decimals={9}
        currencyTitle="NOT"
        {...props}
      />
    </View>
  );
}

const styles = Steezy.create({
  column: { gap: 16 },
  field: { height: 280 },
  picture: { width: 64, height: 64 },
  rounded: { borderRadius: 12 },
});
