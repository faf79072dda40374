/*
 * Lays out the rows a user reads before confirming a transfer. `TransferList` sets their order:
 * paying wallet, recipient, address, the caller's own rows, then the comment. Each is built on
 * `Row`, which handles the layout and the press, and mostly on `Value` for the text at the right.
 * `WalletRow`, `AddressRow`, `Row` and `Value` are exported, so other screens can build matching
 * lists.
 */
import { copyText, Steezy, View, WalletIcon } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { t } from '@/i18n/translator';
import { Highlight } from '@/legacy-uikit/Highlight';
import { Icon } from '@/legacy-uikit/icons/Icon';
import { List } from '@/legacy-uikit/List/List';
import { SText, Text } from '@/legacy-uikit/Text';
import { maskifyTonAddress } from '@/wallet/address/helpers';
import { useWallet, useWallets } from '@/wallet/hooks/WalletContext';
import type { Wallet } from '@/wallet/Wallet';
import { WholeAddress } from '../components/WholeAddress';
import { getRecipientName } from '../recipient/getRecipientName';
import type { RecipientAccountInfo, SendRecipient } from '../recipient/types';

interface TransferListProps {
  recipient: SendRecipient;
  /**
   * Reaches `getRecipientName` through `rest`, so it has a part in the name shown though
   * `TransferList` never names it.
   */
  recipientAccountInfo: RecipientAccountInfo | null;
  /**
   * An empty string means no comment, and its row is left out.
   */
  comment: string;
  /**
   * Only adds the lock beside the label; the comment itself is shown and copied as given.
   */
  isCommentEncrypted: boolean;
  /** The rows that say what is sent, and what it costs. */
  children: ReactNode;
}

/** What the user confirms: who gets it, what it is, and with what comment. */
export function TransferList({
  recipient,
  comment,
  isCommentEncrypted,
  children,
  ...rest
}: TransferListProps) {
  const wallet = useWallet();
  // With a single wallet there is no doubt about which one pays, so its row is left out.
  const hasOtherWallets = useWallets().length > 1;
  const { address } = recipient;
  // A name never replaces the address: it gets a row of its own, and the address row below changes
  // its label from recipient to recipient address. Without a name, the address row stands for the
  // recipient alone.
  const name = getRecipientName({ recipient, ...rest });

  return (
    <List>
      {wallet && hasOtherWallets && <WalletRow wallet={wallet} />}
      {!!name && (
        <Row label={t('confirm_sending_recipient')}>
          <Value>{name}</Value>
        </Row>
      )}
      <AddressRow
        label={t(name ? 'confirm_sending_recipient_address' : 'confirm_sending_recipient')}
        address={address}
      />
      {children}
      {comment !== '' && (
        <Row
          label={t('send_screen_steps.comfirm.comment_label')}
          mark={
            isCommentEncrypted && (
              <View role="img" accessibilityLabel={t('send_screen_steps.comfirm.comment_label_encrypted')}>
                <Icon name="ic-lock-16" color="accentPositive" />
              </View>
            )
          }
          onPress={copyText(comment)}
        >
          <Value>{comment}</Value>
        </Row>
      )}
    </List>
  );
}

/** Which wallet pays; for an app that holds several. */
export function WalletRow({ wallet }: { wallet: Wallet }) {
  // The name is held to one line, so a long one can't stretch the row.
  return (
    <Row label={t('send_screen_steps.comfirm.wallet')}>
      <WalletIcon value={wallet.config.emoji} size={20} emojiStyle={styles.emoji.static} />
      <Value numberOfLines={1}>{wallet.config.name}</Value>
    </Row>
  );
}

/** Shows the whole address, and copies it. */
export function AddressRow({ label, address }: { label: string; address: string }) {
  // The short form at the right is only for a quick look. The detail below and the copied text
  // both take the full `address`, so nothing is lost to the mask.
  return (
    <Row
      label={label}
      detail={<WholeAddress address={address} fontSize={14} color="textSecondary" textAlign="right" />}
      onPress={copyText(address, t('address_copied'))}
    >
      <Value>{maskifyTonAddress(address)}</Value>
    </Row>
  );
}

interface RowProps {
  label: string;
  /** Follows the label. */
  mark?: ReactNode;
  /**
   * Placed at the right of the first line, usually a `Value`.
   */
  children: ReactNode;
  /** The second line's left and right side. */
  note?: ReactNode;
  subvalue?: string;
  /** Below both lines, as wide as the row. */
  detail?: ReactNode;
  /**
   * Without it the row is plain content that doesn't react to touch.
   */
  onPress?(): void;
}

export function Row({ label, mark, children, note, subvalue, detail, onPress }: RowProps) {
  // Built once and wrapped afterwards, so pressable and plain rows look the same. The second line
  // appears if either `note` or `subvalue` is given, and the right side keeps its place when only
  // the note is there.
  const content = (
    <View style={styles.row}>
      <View style={styles.line}>
        <View style={styles.label}>
          <SText color="foregroundSecondary" style={styles.labelText}>
            {label}
          </SText>
          {mark}
        </View>
        <View style={[styles.value, styles.besideLabel]}>{children}</View>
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

export function Value(props: { children: string; numberOfLines?: number }) {
  // The style props come after the spread, so a caller can set only the text and the number of
  // lines. Without `numberOfLines` the text wraps and is shown in full.
  return <SText {...props} variant="label1" textAlign="right" style={styles.valueText} />;
}

const styles = Steezy.create({
  row: { padding: 16 },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  label: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  labelText: { flexShrink: 1 },
  value: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  // A short address has room beside the longest label, which wraps.
  besideLabel: { minWidth: '35%' },
  // A word longer than the row, such as an invoice's id, wraps.
  valueText: { flexShrink: 1, minWidth: 0 },
  emoji: { fontSize: 20, lineHeight: 24 },
});
