/*
 * Stacks what can be done with an item: transfer, linking, renewal, the marketplace, and either
 * the voucher exchange or the maker's own buttons. Most of it hangs on `isManaged`, which disables
 * a button rather than removing it. The marketplace link doesn't depend on the owner, and the
 * voucher exchange is the one action that vanishes for others, leaving its place to the maker's
 * buttons.
 */
import { Steezy, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { Button } from '@/legacy-uikit/Button';
import { Text } from '@/legacy-uikit/Text';
import { createOpenHere } from '@/navigation/open-requests';
import { openDAppBrowser } from '@/navigation/routes/open';
import { useNavigation } from '@/navigation/useNavigation';
import type { OldNftItem } from '@/shared/collectibles/OldNftItem';
import { isVoucher } from '@/shared/collectibles/vouchers';
import { Toast } from '@/store/toast';
import { Address } from '@/wallet/address/Address';
import { config } from '@/wallet/config/config';
import { useFlag } from '@/wallet/config/flags';
import { isVerifiedNft } from '@/wallet/managers/token-trust';
import type { Wallet } from '@/wallet/Wallet';
import { LinkingDomainButton } from '../domains/LinkingDomainButton';
import { followRenewal, type Lease } from '../domains/leases';
import { RenewDomainButton } from '../domains/RenewDomainButton';
import { isDomain, isUsername } from '../nft-facts';
import { checkBurnDate } from '../Vouchers/burn';
import { ProgrammableButtons } from './ProgrammableButtons';

interface NFTActionsProps {
  wallet: Wallet;
  item: OldNftItem;
  lease: Lease;
}

/** What the owner can do with an item. Anybody else sees most of it switched off. */
export function NFTActions({ wallet, item, lease }: NFTActionsProps) {
  const nav = useNavigation();
  const hasMarkets = !useFlag('disable_nft_markets');
  const { address, ownerAddress, marketplaceURL, sale, metadata } = item;
  // An item on sale counts as not managed, even if its owner is this wallet. The two are compared
  // as addresses and not as text, because one TON account can be written in several ways.
  const isManaged = !sale && Address.compare(ownerAddress, wallet.address.ton.raw);
  const isName = isDomain(item);
  const canBurn = isManaged && isVoucher(item) && Boolean(config.get('notcoin_burn'));

  const followThisRenewal = async () => {
    // Without a known `filledUpAt` there is nothing to follow, so the function ends quietly. The
    // toast needs a truthy answer from `followRenewal`.
    const isRenewed = lease.filledUpAt && (await followRenewal(wallet, address, lease.filledUpAt));
    if (isRenewed) Toast.show(t('dns_renew_toast_success'));
  };

  const exchangeVouchers = async () => {
    // Made before the wait: by the time the date is checked, the user may have gone to another
    // screen.
    const open = createOpenHere();
    if (await checkBurnDate(wallet)) await open(() => nav.navigate('/burn-vouchers', {}));
  };

  // An empty owner address removes the transfer button, while a foreign owner, a sale or the
  // `hidden` render type only disables it. For the renewal button an `expiringAt` of 0 stands for
  // a lease that isn't known yet, so it shows as loading.
  return (
    <View style={styles.actions}>
      {ownerAddress !== '' && (
        <Button
          disabled={!isManaged || metadata.render_type === 'hidden'}
          onPress={() => nav.push('NFTSend', { nftAddress: address })}
        >
          {t(isName ? 'nft_transfer_dns' : 'nft_transfer_nft')}
        </Button>
      )}
      {sale && (
        <Text variant="body2" color="foregroundSecondary" textAlign="center">
          {t(isName ? 'dns_on_sale_text' : 'nft_on_sale_text')}
        </Text>
      )}
      {(isName || isUsername(item)) && (
        <LinkingDomainButton
          wallet={wallet}
          domain={item.dns || item.name || ''}
          domainAddress={address}
          ownerAddress={ownerAddress}
          isTGUsername={!isName}
          disabled={!isManaged}
        />
      )}
      {isName && (
        <RenewDomainButton
          disabled={!isManaged}
          expiringAt={lease.expiringAt}
          loading={lease.expiringAt === 0}
          isRenewing={lease.isRenewing ?? false}
          domainAddress={address}
          ownerAddress={ownerAddress}
          onSend={followThisRenewal}
        />
      )}
      {marketplaceURL && hasMarkets && (
        <Button mode="secondary" onPress={() => openDAppBrowser(marketplaceURL)}>
          {t('nft_open_in_marketplace')}
        </Button>
      )}
      {canBurn ? (
        <Button mode="secondary" onPress={exchangeVouchers}>
          {t('notcoin.exchange_to_not')}
        </Button>
      ) : (
        <ProgrammableButtons
          wallet={wallet}
          buttons={metadata.buttons}
          nftAddress={address}
          isApproved={isVerifiedNft(item)}
          disabled={!isManaged}
        />
      )}
    </View>
  );
}

const styles = Steezy.create({ actions: { gap: 16, marginBottom: 30 } });
