/*
 * Lays out the modal of one activity action: a summary with amount, worth, time and failure, then
 * a list of details and a footer. Amount, time line, list and footer have defaults drawn from
 * `action`, and the caller's props replace them one by one. A spam mark wins over the caller's
 * header, and a subtitle takes the place of the fiat worth. `Headline` picks its size by the
 * longest word it has to fit.
 */
import { Spacer, Steezy, Text, View } from '@verdane/uikit';
import { memo, type ReactNode } from 'react';
import { formatTransactionDetailsTime } from '@/i18n/transaction-dates';
import { t } from '@/i18n/translator';
import { getSign, isFailed, isFlaggedAsScam } from '@/shared/activity/action-facts';
import { useFormatActionAmount } from '@/shared/activity/useFormatActionAmount';
import { usePreview } from '@/shared/activity/usePreview';
import { useHideableFormatter } from '@/shared/privacy/useHideableFormatter';
import { THIN_SPACE } from '@/utils/amounts/number-format';
import { ActionAmountType, ActionType, type ActivityAction } from '@/wallet/activity/types';
import { ActionStatusEnum } from '@/wallet/indexer/words';
import { ActionModalFooter } from './ActionModalFooter';
import { DetailLine, DetailList, ExtraListItem } from './detail-lines';
import { useWorth } from './useWorth';

/**
 * Takes no width and forbids a line break on either side of it.
 */
const WORD_JOINER = '\u2060';
const MAX_LARGE_LENGTH = 22;

/** What a type's content is given. */
export interface ContentProps<Type extends ActionType = ActionType> {
  action: ActivityAction<Type>;
  /** The user's own spam mark. */
  isInLocalScam?: boolean;
}

interface ActionModalContentProps extends ContentProps {
  /** Stands above the amount. */
  header?: ReactNode;
  /** Replaces the amount. */
  title?: string;
  /** Stands under the amount, in place of its fiat worth. */
  subtitle?: ReactNode;
  /** The verb before the time. */
  label?: string;
  /**
   * Ready text that goes before the computed worth, and is the only way to show one for a Tron
   * amount.
   */
  amountFiat?: string;
  /**
   * False hides the worth. True can't force it: a subtitle or a status other than Ok still keeps
   * it away.
   */
  shouldShowFiatAmount?: boolean;
  /**
   * Read only if the action has failed; without it a general text is shown.
   */
  failReason?: string;
  /** The default list shows the indexer's name and description of the action. */
  isSimplePreview?: boolean;
  /**
   * Null counts as not given and brings the default footer; false leaves the place empty.
   */
  footerContent?: ReactNode;
  /** Replace the default list. */
  children?: ReactNode;
}

/** The frame that every type's content fills. */
export const ActionModalContent = memo(function ActionModalContent(props: ActionModalContentProps) {
  const { action, subtitle, shouldShowFiatAmount = true } = props;
  const { amount } = action;
  const preview = usePreview(action, props.isSimplePreview);
  const formatAmount = useFormatActionAmount();
  const { format } = useHideableFormatter();
  // Called even without an amount, since hooks must run in every render. The worth in TON goes to
  // the default footer.
  const { inTon, inFiat, currency } = useWorth(amount);

  const header = props.isInLocalScam || isFlaggedAsScam(action) ? <SpamBadge /> : props.header;
  // An empty `title` still replaces the amount, and then no headline is drawn. Without title and
  // amount, the preview's value stands in.
  const amountText =
    props.title ??
    (amount
      ? formatAmount(amount, { prefix: getSign(action), formatDecimals: 9, withoutTruncate: true })
      : preview.value);
  // There is no rate for Tron's tokens.
  const isPriced = amount && amount.type !== ActionAmountType.Tron;
  const fiatText = props.amountFiat ?? (isPriced && format(inFiat, { currency, decimals: 9 }));
  const showsFiat = shouldShowFiatAmount && action.status === ActionStatusEnum.Ok && !subtitle;

  return (
    <View style={styles.content}>
      <View style={styles.summary}>
        {header}
        {header && amountText ? <Spacer y={12} /> : null}
        {amountText ? <Headline text={amountText} /> : null}
        {subtitle}
        {showsFiat && fiatText ? <Text color="textSecondary">{fiatText}</Text> : null}
        <Text color="textSecondary" textAlign="center">
          {getTimeLine(action, props.label)}
        </Text>
        {isFailed(action) && (
          <Text color="accentOrange" textAlign="center">
            {props.failReason ?? t('transactions.failed')}
          </Text>
        )}
      </View>
      {props.children ?? (
        <DetailList>
          {props.isSimplePreview && (
            <>
              <DetailLine title={t('transactionDetails.operation')} text={preview.name} />
              <DetailLine
                title={t('transactionDetails.description')}
                text={preview.description}
                isMultiline
              />
            </>
          )}
          <ExtraListItem extra={action.event.extra} />
        </DetailList>
      )}
      {props.footerContent ?? <ActionModalFooter action={action} valueInTon={inTon} />}
    </View>
  );
});

/** An amount stays on one line with its sign, as long as it can: broken, it would read as another. */
export function Headline({ text, isFaint }: { text: string; isFaint?: boolean }) {
  // Only plain spaces part words here, so a sign joined to its number by a thin space counts with
  // it. A longest word of 22 characters still gets h2, one of 23 gets h3.
  const longestWord = Math.max(...text.split(' ').map(({ length }) => length));
  return (
    <Text
      type={longestWord > MAX_LARGE_LENGTH ? 'h3' : 'h2'}
      color={isFaint ? 'textTertiary' : 'textPrimary'}
      textAlign="center"
      style={wrapping}
    >
      {text.replace(THIN_SPACE, THIN_SPACE + WORD_JOINER)}
    </Text>
  );
}

const SpamBadge = () => (
  <View style={styles.badge}>
    <Text type="label2" color="constantWhite">
      {t('transactionDetails.spam')}
    </Text>
  </View>
);

/**
 * The default applies only if `verb` is undefined: an empty label gives the bare time. The
 * timestamp is in seconds and the formatter gets milliseconds, so 60 becomes 60000.
 */
function getTimeLine(action: ActivityAction, verb = getDirectionVerb(action)) {
  const time = formatTransactionDetailsTime(action.event.timestamp * 1000);
  return verb ? `${verb} ${t('activityActionModal.time_on', { time })}` : time;
}

function getDirectionVerb({ type, destination }: ActivityAction) {
  // Without a verb the time stands alone. Past this line, whatever isn't "in" reads as sent.
  if (type === ActionType.WithdrawStakeRequest || destination === 'unknown') return undefined;
  return t(destination === 'in' ? 'activityActionModal.received' : 'activityActionModal.sent');
}

/**
 * Keeps the centred headline within the summary's padding, so that a long text wraps.
 */
const wrapping = { maxWidth: '100%' } as const;

const styles = Steezy.create(({ colors }) => ({
  content: { paddingTop: 48 },
  summary: { alignItems: 'center', gap: 4, paddingHorizontal: 32, paddingBottom: 32 },
  badge: { paddingHorizontal: 8, paddingVertical: 4, borderRadius: 8, backgroundColor: colors.accentOrange },
}));
