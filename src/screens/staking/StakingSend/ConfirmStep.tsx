/*
 * Shows what is about to be sent for a staking transaction and runs the parent's onConfirm when
 * the user agrees. The transaction type selects the wording and whether there is a close button.
 * The table can render before the order is ready: the amount has a skeleton until it exists, and
 * the fee has one for as long as isPreparing is true. The two placeholders are independent, so the
 * amount may appear first.
 */
import { copyText, Steezy } from '@verdane/uikit';
import { Image, StyleSheet } from 'react-native';
import { t } from '@/i18n/translator';
import { List } from '@/legacy-uikit/List/List';
import { SkeletonLine } from '@/legacy-uikit/Skeleton/Skeleton';
import { SText, Text } from '@/legacy-uikit/Text';
import { getImplementationIcon } from '@/shared/staking/pool-logos';
import { getPoolIcon } from '@/shared/staking/pools';
import { StakingTransactionType } from '@/shared/staking/usePoolInfo';
import { useFiatValue } from '@/shared/tokens/useTokenPrice';
import { ConfirmFrame } from '@/shared/transfer/ConfirmFrame';
import { Row, Value, WalletRow } from '@/shared/transfer/TransferList';
import type { PlainAmount } from '@/utils/amounts/amount';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { stakingFormatter } from '@/utils/amounts/formatter';
import { truncateDecimal } from '@/utils/amounts/shorten';
import { useWallet, useWallets } from '@/wallet/hooks/WalletContext';
import type { PoolInfo } from '@/wallet/indexer/replies/staking';
import { getTitle } from './getTitle';
import type { StepScroll } from './useStepsScroll';

interface ConfirmStepProps {
  active: boolean;
  pool: PoolInfo;
  transactionType: StakingTransactionType;
  /** In TON; absent until the order is there. */
  amount?: PlainAmount;
  /**
   * Also in TON, since it is converted to fiat at the TON rate.
   */
  totalFee?: PlainAmount;
  isPreparing: boolean;
  /** Settles when the sending has ended. */
  onConfirm(): Promise<void>;
  onScroll: StepScroll;
}

/**
 * Indexed directly by transaction type, so a new type needs an entry here before this step can
 * show it. `as const` keeps the translation keys as literal types where they would otherwise widen
 * to string.
 */
const texts = {
  [StakingTransactionType.DEPOSIT]: {
    amount: 'staking.confirm.amount.label',
    confirm: 'staking.confirm_deposit',
  },
  [StakingTransactionType.WITHDRAWAL]: {
    amount: 'staking.confirm.withdraw_amount.label',
    confirm: 'staking.confirm_unstake',
  },
  [StakingTransactionType.WITHDRAWAL_CONFIRM]: {
    amount: 'staking.confirm.withdraw_amount.label',
    confirm: 'confirm',
  },
} as const;

/**
 * The picture is the pool's own icon, with the icon of its implementation as the fallback when the
 * pool has none.
 */
export function ConfirmStep(props: ConfirmStepProps) {
  const { active, pool, transactionType, isPreparing } = props;
  // Only WITHDRAWAL_CONFIRM gets a close button; deposits and ordinary withdrawals are rendered
  // without it.
  return (
    <ConfirmFrame
      active={active}
      isPreparing={isPreparing}
      confirmTitle={t(texts[transactionType].confirm)}
      withCloseButton={transactionType === StakingTransactionType.WITHDRAWAL_CONFIRM}
      task={({ startLoading }) => {
        // Loading starts before onConfirm is called, so the frame is already busy when the sending
        // begins.
        startLoading();
        // The promise has to be returned: it is how the frame can learn that the sending has ended
        // or failed.
        return props.onConfirm();
      }}
      onScroll={props.onScroll}
      header={
        <>
          <Image
            source={getPoolIcon(pool) ?? getImplementationIcon(pool.implementation)}
            style={picture}
            aria-hidden
          />
          <SText color="foregroundSecondary" style={styles.caption}>
            {t('staking.transaction')}
          </SText>
          <Text role="heading" variant="h3" textAlign="center">
            {getTitle(transactionType)}
          </Text>
        </>
      }
    >
      <StakeTable {...props} />
    </ConfirmFrame>
  );
}

/**
 * Gets all the props of the step by spread, but reads only those that affect the table.
 */
function StakeTable({ pool, transactionType, amount, totalFee, isPreparing }: ConfirmStepProps) {
  const wallet = useWallet();
  // The wallet row helps only when there is more than one wallet to confuse, so a single wallet is
  // not named.
  const hasOtherWallets = useWallets().length > 1;
  // Hooks can't be called conditionally, so an absent amount or fee is replaced by an empty string
  // here. The rows below test the original props before they show a fiat value, so a result
  // without an amount behind it isn't displayed.
  const worth = useFiatValue(CryptoCurrencies.Ton, amount ?? '');
  const fee = useFiatValue(CryptoCurrencies.Ton, totalFee ?? '');

  // Pressing the recipient row copies the pool's name, not its address. The fee is cut to two
  // decimals, and its fiat line needs both a finished preparation and a fee.
  return (
    <List>
      {wallet && hasOtherWallets && <WalletRow wallet={wallet} />}
      <Row label={t('staking.confirm.recipient.label')} onPress={copyText(pool.name)}>
        <Value>{pool.name}</Value>
      </Row>
      <Row label={t(texts[transactionType].amount)} subvalue={amount && `≈ ${worth.formatted.totalFiat}`}>
        {amount ? <Value>{stakingFormatter.format(amount, { postfix: 'TON' })}</Value> : <SkeletonLine />}
      </Row>
      <Row
        label={t('staking.confirm.fee.label')}
        subvalue={!isPreparing && totalFee ? `≈ ${fee.formatted.totalFiat}` : undefined}
      >
        {isPreparing ? (
          <SkeletonLine />
        ) : (
          <Value>{t('staking.confirm.fee.value', { value: truncateDecimal(totalFee, 2) })}</Value>
        )}
      </Row>
    </List>
  );
}

/**
 * The radius is half of the 96-point side, which makes the picture a circle; changing the size
 * means changing the radius too.
 */
const { picture } = StyleSheet.create({ picture: { width: 96, height: 96, borderRadius: 48 } });

const styles = Steezy.create({ caption: { marginTop: 20, marginBottom: 4 } });
