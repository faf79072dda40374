/*
 * Lets the user pick a currency the wallet holds and an amount of it, then hands both to
 * openRecharge. A route without a recipient makes it a gift, and GiftRecipient then supplies the
 * address. Packs and the manual field write to one shared `amount` in the chosen currency, and the
 * selection mark, the button and the payment all read the number parsed from it. Changing the
 * currency resets that amount. Until a usable method is found, the list stays hidden and the
 * button stays disabled.
 */
import {
  HeaderSwitch,
  Icon,
  List,
  Modal,
  Radio,
  Steezy,
  Text,
  TransitionOpacity,
  useAnimatedKeyboardHeight,
  View,
} from '@verdane/uikit';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { BottomButtonWrap, BottomButtonWrapHelper } from '@/legacy-uikit/BottomButtonWrap';
import { Button } from '@/legacy-uikit/Button';
import { StepScrollView } from '@/legacy-uikit/StepView/StepScrollView';
import { keyboard } from '@/platform/views/keyboard';
import { AmountInput } from '@/shared/components/AmountInput/AmountInput';
import { toAmountValue, zeroAmount } from '@/shared/components/AmountInput/useAmountField';
import { tonIconSource } from '@/shared/staking/pools';
import { Toast, toastFailure } from '@/store/toast';
import { asPlainAmount, toBN } from '@/utils/amounts/amount';
import { formatter } from '@/utils/amounts/formatter';
import { parseLocaleNumber } from '@/utils/amounts/input';
import type { Routes } from '@/utils/routes';
import { config } from '@/wallet/config/config';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useBalancesState, useBatteryState } from '@/wallet/hooks/wallet-state';
import { useBatteryRechargeMethods } from '../useRechargeMethods';
import { BatteryPackItem } from './BatteryPackItem';
import { GiftRecipient } from './GiftRecipient';
import { openRecharge } from './payment';
import { getRechargePacks } from './recharge';
import { openSelectRechargeMethodModal } from './SelectRechargeMethodModal';
import { findRechargeMethod, useRechargeMethod } from './useRechargeMethod';

/** Toncoin from which the wallet can pay the fee of a token's transfer. */
const TON_FOR_FEES = 0.1;
/**
 * How long the manual field waits after getting focus before it scrolls to the end, so that the
 * keyboard has had time to take its space from the view.
 */
const KEYBOARD_OPENING_MS = 250;

/** Charges the own battery or, without a recipient, a friend's, with what the wallet holds. */
export function BatterySend({ recipient: ownAddress, jettonMaster }: Routes['BatterySend']) {
  // Taken from the route and not from the `recipient` state below, which also gets an address in a
  // gift once the friend is entered.
  const isGift = !ownAddress;
  const wallet = useWallet();
  const { methods } = useBatteryRechargeMethods();
  // The route's master is only the starting value. After that the modal sets it, and undefined
  // stands for Toncoin.
  const [chosenJetton, setChosenJetton] = useState(jettonMaster);
  // Null while no method matches the choice, for example before the methods have arrived, so each
  // use below has to allow for that.
  const method = useRechargeMethod(findRechargeMethod(methods, chosenJetton));
  const [recipient, setRecipient] = useState(ownAddress);
  const [amount, setAmount] = useState(zeroAmount);
  // Tells a typed amount from a picked pack. While it is true no pack is marked, even if the typed
  // number equals a pack's price. The field's "fiat" is really a count of charges: the rate
  // divided by the mean fee, so at 0.3 TON a token and a mean fee of 0.0055 one token shows as
  // about 55.
  const [isManualAmountInput, setManualAmountInput] = useState(false);
  // The function is passed, not called, so React runs it once on mount and the packs keep their
  // TON amounts through later renders.
  const [packs] = useState(getRechargePacks);
  const scrollView = useRef<Animated.ScrollView>(null);
  const { keyboardHeightStyle } = useAnimatedKeyboardHeight();

  const { balance, reservedBalance } = useBatteryState();
  const hasTonForFees = useBalancesState(({ ton }) => toBN(ton).gte(TON_FOR_FEES));
  // True when the battery has any charge or the wallet holds at least 0.1 TON. When it is false,
  // the manual field takes the method's bootstrap value as its minimum, if there is one, instead
  // of the reserve.
  const willBePaidManually = !toBN(balance).isZero() || hasTonForFees;
  // The reserve is taken from a gift in every case, but from an own payment just while nothing is
  // reserved yet.
  const shouldMinusReservedAmount = isGift || toBN(reservedBalance).isZero();
  // In units of the chosen currency, like `entered`. A reserve of 0.3 TON is 1 token at a rate of
  // 0.3, and '0' means that nothing is held back.
  const reserve = method && shouldMinusReservedAmount ? method.minInputAmount : asPlainAmount('0');

  // Parsed from the localized text into a plain amount, so that it can be compared with `===` to a
  // pack's converted price and passed on to the payment.
  const entered = asPlainAmount(toBN(parseLocaleNumber(amount.value)));
  // With a reserve of 1 and a balance of 3, the amounts 1 and 3 pass while 0.5 and 3.5 don't. The
  // zero check matters when the reserve is '0', which an empty field would otherwise satisfy. The
  // upper limit is left to handleContinue.
  const isReady =
    method &&
    recipient &&
    toBN(entered).gt(0) &&
    toBN(entered).gte(reserve) &&
    toBN(method.balance).gte(entered);

  // Clears the amount along with the mode: a number entered for one currency means something else
  // in another, and a pack's amount shouldn't carry over into the manual field.
  const restart = (isManual: boolean) => {
    setAmount(zeroAmount);
    setManualAmountInput(isManual);
  };
  const chooseMethod = () => {
    keyboard.dismiss();
    openSelectRechargeMethodModal(chosenJetton, (master) => {
      // Back to no selection before the new currency applies; `master` is undefined when Toncoin
      // was picked.
      restart(false);
      setChosenJetton(master);
    });
  };
  const handleContinue = async () => {
    keyboard.dismiss();
    if (!wallet || !method) return;
    // Checked on press and not in `isReady`, so that the user is told the limit instead of facing
    // a dead button. An amount equal to the maximum goes through.
    if (toBN(entered).gt(method.maxInputAmount)) {
      const max = formatter.format(method.maxInputAmount, { decimals: 0, postfix: method.symbol });
      return Toast.fail(t('battery.max_input_amount', { amount: max }));
    }
    // For the own battery the recipient is left out, which openRecharge takes as the paying wallet
    // itself. A rejection ends in a toast and the entered amount stays.
    await openRecharge(wallet, { method, amount: entered, recipient: isGift ? recipient : undefined }).catch(
      toastFailure,
    );
  };

  return (
    <Modal>
      <Modal.Header
        titlePosition="left"
        title={
          <View style={styles.header}>
            <Text role="heading" type="h3" numberOfLines={1}>
              {t(isGift ? 'battery.recharge_by_crypto.title_gift' : 'battery.recharge_by_crypto.title')}
            </Text>
            {method && (
              <HeaderSwitch
                icon={method.isTon ? tonIconSource : method.image}
                title={method.symbol}
                onPress={chooseMethod}
              />
            )}
          </View>
        }
      />
      <Animated.View style={[container, keyboardHeightStyle]}>
        <StepScrollView active ref={scrollView}>
          {isGift && <GiftRecipient onChange={setRecipient} />}
          {method && (
            <List>
              {packs.map(({ icon, tonAmount }) => (
                <BatteryPackItem
                  key={icon}
                  icon={icon}
                  tonAmount={tonAmount}
                  rechargeMethod={method}
                  shouldMinusReservedAmount={shouldMinusReservedAmount}
                  willBePaidManually={willBePaidManually}
                  isSelected={!isManualAmountInput && entered === method.fromTon(tonAmount)}
                  onAmountSelect={(tokens) => {
                    // No separate record of the picked pack is kept: a row is marked when the
                    // entered amount equals its price in the current currency.
                    setAmount(toAmountValue(tokens));
                    setManualAmountInput(false);
                  }}
                />
              ))}
              <List.Item
                leftContent={<Icon name="ic-battery-flash-44" colorless />}
                title={t('battery.recharge_by_crypto.other.title')}
                subtitle={t('battery.recharge_by_crypto.other.subtitle')}
                rightContent={<Radio isSelected={isManualAmountInput} />}
                role="radio"
                checked={isManualAmountInput}
                onPress={() => restart(true)}
              />
            </List>
          )}
          {method && isManualAmountInput && (
            <TransitionOpacity isVisible entranceAnimation duration={120} style={styles.amount.static}>
              <AmountInput
                amount={amount}
                setAmount={setAmount}
                balance={method.balance ?? asPlainAmount('0')}
                minAmount={willBePaidManually ? reserve : (method.min_bootstrap_value ?? reserve)}
                decimals={method.decimals}
                currencyTitle={method.symbol}
                fiatRate={toBN(method.rate).div(config.get('batteryMeanFees')).toNumber()}
                fiatDecimals={0}
                calculateFiatFrom={reserve}
                customCurrency={(size) => (
                  <Icon name="ic-flash-16" color="iconSecondary" size={size === 'large' ? 36 : 16} />
                )}
                withMaxButton={false}
                hideSwap
                onFocus={() => setTimeout(() => scrollView.current?.scrollToEnd(), KEYBOARD_OPENING_MS)}
              />
            </TransitionOpacity>
          )}
          <BottomButtonWrapHelper />
        </StepScrollView>
        <BottomButtonWrap>
          <Button disabled={!isReady} onPress={handleContinue}>
            {t('battery.recharge_by_crypto.continue')}
          </Button>
        </BottomButtonWrap>
      </Animated.View>
    </Modal>
  );
}

const { container } = StyleSheet.create({ container: { flex: 1 } });

const styles = Steezy.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginRight: 40,
    marginLeft: -8,
  },
  amount: { height: 208, paddingHorizontal: 16 },
});
