/*
 * Shows a button that renews one domain, with the days it has left below. Pressing it compares the
 * current wallet with the domain's owner: a match asks for a signature straight away, and a
 * mismatch opens a modal that is given the same renewal to run. The caller hears of a successful
 * request through onSend, and tells by isRenewing that the button must stay disabled.
 */
import { Spacer, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { Button } from '@/legacy-uikit/Button';
import { Text } from '@/legacy-uikit/Text';
import { WARNING_PERIOD_DAYS } from '@/shared/collectibles/expiring-domains';
import { getDaysLeft, getRenewedUntil } from '@/shared/collectibles/lease';
import { openAddressMismatchModal } from '@/shared/signing/openAddressMismatchModal';
import { Address } from '@/wallet/address/Address';
import { vd } from '@/wallet/vd';
import { requestSignature } from '../requestSignature';
import { createRenewalMessage } from './domain-orders';

interface RenewDomainButtonProps {
  disabled: boolean;
  /** In milliseconds. */
  expiringAt: number;
  /** The expiry isn't known yet. */
  loading: boolean;
  /** A renewal is on its way. */
  isRenewing: boolean;
  domainAddress: string;
  ownerAddress: string;
  onSend(): void;
}

export function RenewDomainButton(props: RenewDomainButtonProps) {
  const { disabled, expiringAt, loading, isRenewing, domainAddress, ownerAddress, onSend } = props;
  if (loading) return null;

  // After the user has switched wallets, the new one renews.
  const renew = () => {
    // The wallet is read here and not passed from the press, since the mismatch modal may run this
    // later, with another wallet selected.
    if (vd.wallet)
      void requestSignature(vd.wallet, [createRenewalMessage(domainAddress)], { onSuccess: onSend });
  };

  const press = () => {
    if (!vd.wallet) return;
    if (Address.compare(vd.wallet.address.ton.raw, ownerAddress)) renew();
    else openAddressMismatchModal(renew, ownerAddress);
  };

  // The expiry is in milliseconds already, unlike the seconds in the list of expiring domains.
  const count = getDaysLeft(expiringAt);
  return (
    <View>
      <Button mode="secondary" disabled={disabled || isRenewing} onPress={press}>
        {isRenewing
          ? t('dns_renew_in_progress_btn')
          : t('dns_renew_until_btn', { untilDate: getRenewedUntil() })}
      </Button>
      <Spacer y={12} />
      <Text
        variant="body2"
        textAlign="center"
        color={count <= WARNING_PERIOD_DAYS ? 'accentNegative' : 'textSecondary'}
      >
        {t('dns_renew_valid_caption', { count })}
      </Text>
    </View>
  );
}
