/*
 * Lists the facts of an NFT: owner, expiry date and contract, with a link to the explorer.
 * Addresses are shown shortened, while a press on a row copies the full form. Everything is worked
 * out from the props on each render, and no state is kept.
 */
import { copyText, List, Steezy, Text, TouchableOpacity, View } from '@verdane/uikit';
import { format } from '@/i18n/dates';
import { t } from '@/i18n/translator';
import { openDAppBrowser } from '@/navigation/routes/open';
import { Address } from '@/wallet/address/Address';
import { config } from '@/wallet/config/config';
import { getFlag } from '@/wallet/config/flags';
import { useWallet } from '@/wallet/hooks/WalletContext';

interface DetailsProps {
  /** Empty without an owner. */
  ownerAddress: string;
  contractAddress: string;
  /** In milliseconds; 0 for what doesn't expire. */
  expiringAt: number;
}

export function Details({ ownerAddress, contractAddress, expiringAt }: DetailsProps) {
  const isTestnet = useWallet()?.isTestnet;
  // With the flag on, the owner's address is written in its non-bounceable form. An empty owner
  // skips the parsing, which needs a real address, and ends up as "..." in the row.
  const owner =
    ownerAddress && Address.parse(ownerAddress, { bounceable: !getFlag('address_style_nobounce') });
  // Becomes `false` for 0, which leaves the whole row out.
  const expirationDate = expiringAt > 0 && format(expiringAt, 'dd MMM yyyy');

  const openExplorer = () =>
    openDAppBrowser(config.get('NFTOnExplorerUrl', isTestnet).replace('%s', () => contractAddress));

  return (
    <View>
      <View style={styles.head}>
        <Text role="heading" type="h3">
          {t('nft_details')}
        </Text>
        <TouchableOpacity onPress={openExplorer} hitSlop={8}>
          <Text color="textAccent">{t('nft_view_in_explorer')}</Text>
        </TouchableOpacity>
      </View>
      <List indent={false}>
        <DetailRow
          label={t('nft_owner_address')}
          value={owner ? owner.toShort() : '...'}
          copyableValue={owner ? owner.toFriendly() : ''}
        />
        {expirationDate && <DetailRow label={t('dns_expiration_date')} value={expirationDate} />}
        <DetailRow
          label={t('nft_contract_address')}
          value={Address.parse(contractAddress).toShort()}
          copyableValue={contractAddress}
        />
      </List>
    </View>
  );
}

/**
 * `??` falls back only on null or undefined. The date row, which has no `copyableValue`, thus
 * copies what it shows, while the empty string of a missing owner stays empty and "..." is never
 * copied.
 */
const DetailRow = (props: { label: string; value: string; copyableValue?: string }) => (
  <List.Item
    title={
      <Text color="textSecondary" numberOfLines={1}>
        {props.label}
      </Text>
    }
    value={props.value}
    onPress={copyText(props.copyableValue ?? props.value)}
  />
);

const styles = Steezy.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 14,
  },
});
