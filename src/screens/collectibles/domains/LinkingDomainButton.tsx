/*
 * Shows whether a domain or username leads to a wallet, and prepares the change to link or unlink
 * it. A press first makes sure the present link is known; then the call is emulated, the funds are
 * checked, and either the shortfall sheet or the confirmation sheet opens. When the change is
 * done, its result goes to the link state here and, on mainnet, to the stored favourites.
 */
import { Spacer, View } from '@verdane/uikit';
import { useState } from 'react';
import { t } from '@/i18n/translator';
import { Button } from '@/legacy-uikit/Button';
import { Text } from '@/legacy-uikit/Text';
import { createOpenHere } from '@/navigation/open-requests';
import { DOMAIN_ADDRESS_NOT_FOUND, favoritesActions } from '@/store/favorites/slice';
import { store } from '@/store/store';
import { showLoading } from '@/store/toast';
import { Address } from '@/wallet/address/Address';
import { useFlag } from '@/wallet/config/flags';
import { emulateCall } from '@/wallet/send/contract-call';
import { getWholeFee } from '@/wallet/send/emulate-boc';
import { findShortfall, openInsufficientFundsModal } from '@/wallet/send/funds';
import type { Wallet } from '@/wallet/Wallet';
import { useDomainLink } from './domain-links';
import { createLinkCall } from './domain-orders';
import { openLinkingDomain } from './LinkingDomainModal';

interface LinkingDomainButtonProps {
  wallet: Wallet;
  domain: string;
  domainAddress: string;
  /** Empty while unknown. */
  ownerAddress: string;
  isTGUsername: boolean;
  disabled: boolean;
}

/** Tells where a name leads, and has it lead to this wallet or nowhere. */
export function LinkingDomainButton(props: LinkingDomainButtonProps) {
  const { wallet, domain, domainAddress, ownerAddress, isTGUsername, disabled } = props;
  const bounceable = !useFlag('address_style_nobounce');
  const { link, resolveAgain, changeLink } = useDomainLink(wallet, domain, ownerAddress !== '');
  // Null both when the name leads nowhere and while the answer isn't known, so code that must tell
  // these apart has to look at the status.
  const linked = link.status === 'known' ? link.walletAddress : null;
  const kind = isTGUsername ? 'username' : 'domain';

  const [isPreparing, setPreparing] = useState(false);

  const prepareChange = async () => {
    // A linked name is always unlinked first, whichever wallet it leads to. Leaving the address
    // undefined is what asks for that, in the call as well as in the sheet.
    const walletAddress = linked ? undefined : wallet.address.ton.friendly;
    const call = createLinkCall(domainAddress, walletAddress);
    // Created before the waiting starts; its signal also goes to the loading indicator, and both
    // sheets below open through it.
    const open = createOpenHere();
    const hideLoading = showLoading(open.signal);
    // A failed emulation doesn't end the preparation. It becomes null, the funds are checked
    // without it, and the fee shown falls back to the call's whole amount.
    const emulation = await emulateCall(wallet, call).catch(() => null);
    const shortfall = await findShortfall(wallet, { amount: call.amount, emulation });
    hideLoading();
    // The loading indicator is already hidden here, so it doesn't cover either sheet.
    if (shortfall) {
      await open(() => openInsufficientFundsModal({ ...shortfall, walletIdentifier: wallet.identifier }));
      return;
    }
    const fee = emulation ? getWholeFee(emulation) : call.amount;
    const onDone = (address?: string) => {
      // The favourites follow mainnet's domains.
      if (!wallet.isTestnet) {
        // An unlinked name is stored with a marker for "not found" instead of being left out, so
        // the update replaces the earlier address.
        const resolved = { [domain]: address ?? DOMAIN_ADDRESS_NOT_FOUND };
        store.dispatch(favoritesActions.updateDnsAddresses(resolved));
      }
      changeLink(address ?? null);
    };
    await open(() => openLinkingDomain({ wallet, walletAddress, domainAddress, domain, fee, onDone }));
  };

  // A second sheet would lie below the first, to be paid again.
  const press = async () => {
    // Without a known link it can't be told whether to link or unlink, so after a failure the
    // press serves as a retry.
    if (link.status !== 'known') return resolveAgain();
    // Disables the button until the preparation ends. The finally clears it after an error too, or
    // the button would stay disabled.
    setPreparing(true);
    await prepareChange().finally(() => setPreparing(false));
  };

  // Compared with each of the wallet's addresses and not just the current one, so a name that
  // leads to another address of the same wallet raises no warning.
  const isForeign =
    linked && !Object.values(wallet.tonAllAddresses).some(({ raw }) => Address.compare(raw, linked));
  // With an unknown owner the plain caption is shown in place of the mismatch warning, so those
  // two don't appear together.
  return (
    <View>
      <Button
        mode="secondary"
        disabled={disabled || isPreparing}
        isLoading={link.status === 'loading'}
        onPress={press}
      >
        {linked
          ? t('nft_unlink_domain_button', { address: Address.parse(linked, { bounceable }).toShort() })
          : t(`nft_link_${kind}_button`)}
      </Button>
      {link.status === 'failed' && <Caption color="accentOrange">{t('error_network')}</Caption>}
      {ownerAddress === '' && <Caption color="foregroundSecondary">{t(`nft_link_${kind}_caption`)}</Caption>}
      {isForeign && ownerAddress !== '' && (
        <Caption color="accentOrange">{t(`nft_link_${kind}_mismatch_warn`)}</Caption>
      )}
    </View>
  );
}

/**
 * Brings its own spacing above the text, so a caption that isn't shown leaves no gap under the
 * button.
 */
const Caption = ({
  color,
  children,
}: {
  color: 'accentOrange' | 'foregroundSecondary';
  children: string;
}) => (
  <>
    <Spacer y={12} />
    <Text variant="body2" textAlign="center" color={color}>
      {children}
    </Text>
  </>
);
