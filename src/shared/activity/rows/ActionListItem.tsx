/*
 * Draws one action of the history as a list row. Each text comes from the caller if given, else
 * from the action: its facts, its amount and the indexer's preview. Scam overrides this in part:
 * the subtitle becomes the spam label, the value turns faint and the children are dropped.
 * Warnings about an unverified token or a failure follow below, and a tap opens the detail sheet
 * unless the caller decides otherwise.
 */
import { List, ListItemContentText, SText, Steezy } from '@verdane/uikit';
import { memo, type ReactNode } from 'react';
import { t } from '@/i18n/translator';
import { AmountFormatter } from '@/utils/amounts/AmountFormatter';
import { ActionSource, ActionType, type ActivityAction } from '@/wallet/activity/types';
import {
  findSenderAccount,
  getSign,
  hasUnverifiedToken,
  isFailed,
  isFlaggedAsScam,
  parseAccountAddress,
} from '../action-facts';
import { openActivityActionModal } from '../openActivityActionModal';
import { useActionTime } from '../useActionTime';
import { useFormatActionAmount } from '../useFormatActionAmount';
import { usePreview } from '../usePreview';
import { ActionPicture, type ActionPictureProps } from './ActionPicture';

export interface ActionListItemProps<Type extends ActionType = ActionType>
  extends Omit<ActionPictureProps, 'action'> {
  action: ActivityAction<Type>;
  title?: string;
  subtitle?: string;
  subtitleNumberOfLines?: number;
  value?: string;
  subvalue?: ReactNode;
  /** It hasn't happened yet. */
  withoutTime?: boolean;
  /** Replaces the picture. */
  leftContent?: ReactNode;
  onPress?(): void;
  /**
   * Wins over `onPress` too: the row then has no press handler at all.
   */
  disablePressable?: boolean;
  /** The NFT's card ignores taps. */
  disableNftPreview?: boolean;
  /**
   * Left `undefined`, the indexer's verdict decides. An explicit `false` overrules that verdict.
   */
  isScam?: boolean;
  /**
   * Can only add green: what came in is green even with `false` here.
   */
  greenValue?: boolean;
  /** The row tells of a failure in its own words. */
  ignoreFailed?: boolean;
  /** Shows the indexer's description of the action. */
  isSimplePreview?: boolean;
  /** Stand under the texts, unless the row is scam. */
  children?: ReactNode;
  hasPressableChildren?: boolean;
}

/** The row that every type's row is built on. What isn't given, it reads from the action. */
export const ActionListItem = memo(function ActionListItem(props: ActionListItemProps) {
  // The default applies to `undefined` alone, so callers must not turn "no mark" into `false`.
  const { action, isScam = isFlaggedAsScam(action), iconName, pictureUri, pictureSource } = props;
  const { amount } = action;
  const preview = usePreview(action, props.isSimplePreview);
  const formatAmount = useFormatActionAmount();
  const time = useActionTime(action);

  // Nothing has moved yet.
  const isRequest = action.type === ActionType.WithdrawStakeRequest;
  const isGreen = props.greenValue || action.destination === 'in';
  // An action without an amount shows the preview's value, or a bare minus sign if that is empty.
  // A withdrawal request has an amount but no sign.
  const value = amount
    ? formatAmount(amount, { prefix: isRequest ? undefined : getSign(action) })
    : preview.value || AmountFormatter.sign.minus;
  const openDetails = () => openActivityActionModal(action.action_id, ActionSource.Ton);

  return (
    <List.Item
      leftContent={
        props.leftContent ?? <ActionPicture {...{ action, iconName, pictureUri, pictureSource }} />
      }
      title={props.title ?? getTitle(action)}
      subtitle={isScam ? t('transactions.spam') : (props.subtitle ?? getSubtitle(action))}
      subtitleNumberOfLines={props.subtitleNumberOfLines}
      value={props.value ?? value}
      valueStyle={isScam || isRequest ? styles.faint : isGreen && styles.green}
      subvalue={props.subvalue ?? (!props.withoutTime && time)}
      hasPressableChildren={props.hasPressableChildren}
      onPress={props.disablePressable ? undefined : (props.onPress ?? openDetails)}
    >
      {!isScam && props.children}
      {props.isSimplePreview && preview.description !== '' && (
        <ListItemContentText text={preview.description} />
      )}
      {hasUnverifiedToken(action) && <RowWarning text={t('approval.unverified_token')} />}
      {isFailed(action) && !props.ignoreFailed && <RowWarning text={t('transactions.failed')} />}
    </List.Item>
  );
});

export const RowWarning = ({ text }: { text: string }) => (
  <SText type="body2" color="accentOrange" style={styles.warning}>
    {text}
  </SText>
);

/**
 * The unknown direction has to be caught first, as the last line would call everything that isn't
 * "in" sent.
 */
function getTitle({ type, destination, simple_preview }: ActivityAction) {
  // "Received" above the card of a sold NFT would read as if the NFT had come.
  if (destination === 'unknown' || type === ActionType.NftPurchase) return simple_preview.name;
  return t(destination === 'in' ? 'transaction_type_receive' : 'transaction_type_sent');
}

/**
 * A purchase from Bob reads "Bob". A party without a name gives its short address, and without a
 * party the first account of the preview steps in. A dash remains when there is none, so the line
 * is never empty.
 */
function getSubtitle(action: ActivityAction) {
  const party = findSenderAccount(action);
  if (party?.name) return party.name;
  const account = party ?? action.simple_preview.accounts.at(0);
  return account ? parseAccountAddress(account).toShort() : '-';
}

const styles = Steezy.create(({ colors }) => ({
  green: { color: colors.accentGreen },
  faint: { color: colors.textTertiary },
  warning: { marginTop: 8 },
}));
