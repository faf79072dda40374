import { copyText, List, View } from '@verdane/uikit';
import { memo, type ReactNode } from 'react';
import { t } from '@/i18n/translator';
import { parseAccountAddress } from '@/shared/activity/action-facts';
import { type NanoAmount, toBN } from '@/utils/amounts/amount';
import { formatter } from '@/utils/amounts/formatter';
import type { ActionDestination } from '@/wallet/activity/types';
import { shorten } from '@/wallet/address/forms';
import type { AccountReference } from '@/wallet/indexer/replies/fields';
import { Address } from '@/wallet/vd';
import { useWorth } from './useWorth';

const SHOWN_END_LENGTH = 6;

/** A part may draw two lines or none, so each line brings its own separator; the block clips the first. */
export const DetailList = ({ children }: { children: ReactNode }) => (
  <List>
    <View>{children}</View>
  </List>
);

interface DetailLineProps {
  title: string;
  /** The value; a press copies it. */
  text?: string;
  subvalue?: string;
  isMultiline?: boolean;
  /** Drawn in place of `text`. */
  children?: ReactNode;
}

export function DetailLine({ title, text, subvalue, isMultiline, children }: DetailLineProps) {
  return (
    <>
      <List.Separator />
      <List.Item
        titleType="secondary"
        title={title}
        titleNumberOfLines={2}
        value={children ?? text}
        valueMultiline={isMultiline}
        subvalue={subvalue}
        onPress={copyText(text)}
      />
    </>
  );
}

/** Shortened here: `ellipsizeMode="middle"` does nothing in a browser. A press copies all of it. */
const AddressLine = ({ title, address }: { title: string; address: string }) => (
  <DetailLine title={title} text={address}>
    {shorten(address, SHOWN_END_LENGTH)}
  </DetailLine>
);

interface AddressListItemProps {
  destination?: ActionDestination;
  sender?: AccountReference;
  recipient?: AccountReference;
  /** For the sender: a scammer's name may be the bait. */
  hideName?: boolean;
  /** Shown where there is no other party. */
  address?: string;
  bounceable?: boolean;
}

/** The other party's name and address. */
export const AddressListItem = memo(function AddressListItem(props: AddressListItemProps) {
  const { destination, sender, recipient, hideName, address, bounceable = false } = props;
  if (destination === 'in' && sender) {
    return <AccountLines part="sender" account={sender} hideName={hideName} />;
  }
  if (destination === 'out' && recipient) {
    return <AccountLines part="recipient" account={recipient} />;
  }
  return address ? (
    <AddressLine
      title={t('transactionDetails.address')}
      address={Address.parse(address, { bounceable }).toFriendly()}
    />
  ) : null;
});

interface AccountLinesProps {
  part: 'sender' | 'recipient';
  account: AccountReference;
  hideName?: boolean;
}

const AccountLines = ({ part, account, hideName }: AccountLinesProps) => (
  <>
    {account.name && !hideName ? (
      <DetailLine title={t(`transactionDetails.${part}`)} text={account.name} />
    ) : null}
    <AddressLine
      title={t(`transactionDetails.${part}_address`)}
      address={parseAccountAddress(account).toFriendly()}
    />
  </>
);

const extraFormat = { decimals: 9, absolute: true, currencySeparator: 'wide' } as const;

/** The event's fee, below zero, or its refund. It stays in sight while amounts are hidden. */
export const ExtraListItem = memo(function ExtraListItem({ extra }: { extra?: NanoAmount }) {
  const { inFiat, currency } = useWorth(extra && { value: extra, decimals: 9 });
  if (toBN(extra).isZero()) return null;

  return (
    <DetailLine
      title={t(formatter.isNegative(extra) ? 'transaction_fee' : 'transaction_refund')}
      text={formatter.format(formatter.fromNano(extra), { ...extraFormat, postfix: 'TON' })}
      subvalue={formatter.format(inFiat, { ...extraFormat, currency })}
    />
  );
});
