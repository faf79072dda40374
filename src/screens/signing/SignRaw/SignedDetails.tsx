/*
 * Lists the full recipient addresses and comments behind a row that folds and unfolds them. The
 * list is closed at first, and its entries are mounted only while it is open. Each entry pairs the
 * value of a signed action with its address.
 */
import { copyText, Icon, List, Steezy, Text, View } from '@verdane/uikit';
import { useState } from 'react';
import { t } from '@/i18n/translator';
import { parseAccountAddress } from '@/shared/activity/action-facts';
import { formatValue } from './action-texts';
import type { Delivery } from './preview';

/** On request, what the rows above shorten: each recipient's whole address, and each whole comment. */
export function SignedDetails({ deliveries }: { deliveries: readonly Delivery[] }) {
  const [isOpen, setOpen] = useState(false);

  return (
    <List style={styles.list}>
      <List.Item
        title={t(isOpen ? 'sign_raw.hide_addresses' : 'sign_raw.show_addresses')}
        titleType="secondary"
        rightContent={
          <View style={isOpen && styles.turned}>
            <Icon name="ic-chevron-down-16" color="iconTertiary" />
          </View>
        }
        onPress={() => setOpen(!isOpen)}
      />
      {isOpen && deliveries.map((delivery) => <Detail key={delivery.action.action_id} {...delivery} />)}
    </List>
  );
}

function Detail({ action, to }: Delivery) {
  // The address is parsed and written in its friendly form, uncut, and the same string is both
  // shown and copied, so that what the user compares is what lands on the clipboard.
  const address = to && parseAccountAddress(to).toFriendly();
  // Not every payload has a comment field, so its presence is tested before it is read.
  const comment = action.payload && 'comment' in action.payload ? action.payload.comment : undefined;

  return (
    <List.Item
      title={formatValue(action)}
      titleNumberOfLines={0}
      onPress={copyText(address, t('address_copied'))}
    >
      <Text type="body2">{address}</Text>
      {comment && (
        <Text type="body2" color="textSecondary">
          {t('sign_raw.comment', { comment })}
        </Text>
      )}
    </List.Item>
  );
}

const styles = Steezy.create({
  list: { marginTop: 16, marginBottom: 0 },
  turned: { transform: [{ rotate: '180deg' }] },
});
