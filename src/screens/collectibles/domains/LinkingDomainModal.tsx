/*
 * Opens a sheet that confirms and sends one change of a domain's link: to a wallet address, or to
 * nowhere when no address is given. The address starts as the one in the params, and the replace
 * sheet may swap it until confirming starts. Confirming builds the call from the address then held
 * in state, and hands that same address to the caller once the send has resolved. The title, the
 * address row and the toast depend on that state too, so they tell what is sent.
 */
import { List, Modal, Text } from '@verdane/uikit';
import { useState } from 'react';
import { t } from '@/i18n/translator';
import { openSheet } from '@/navigation/navigation';
import { ActionFooter } from '@/shared/signing/ActionFooter/ActionFooter';
import { useActionFooter } from '@/shared/signing/ActionFooter/useActionFooter';
import { Toast } from '@/store/toast';
import { useUnmountSignal } from '@/utils/hooks/useUnmountSignal';
import { Address } from '@/wallet/address/Address';
import { sendCall } from '@/wallet/send/contract-call';
import type { Wallet } from '@/wallet/Wallet';
import { createLinkCall } from './domain-orders';
import { FeeRow } from './FeeRow';
import { openReplaceDomainAddress } from './ReplaceDomainAddressModal';

interface LinkingDomainParams {
  wallet: Wallet;
  /** The address to link; without one, the name is unlinked. */
  walletAddress?: string;
  domainAddress: string;
  domain: string;
  /** The nanotons that leave for good. */
  fee: bigint;
  /** The change has been sent. */
  onDone(walletAddress?: string): void;
}

export const openLinkingDomain = (params: LinkingDomainParams) =>
  openSheet({ path: 'LINKING_DOMAIN', component: LinkingDomainModal, params });

function LinkingDomainModal({ wallet, domainAddress, domain, fee, onDone, ...props }: LinkingDomainParams) {
  const { footerRef, onConfirm } = useActionFooter(wallet);
  // The param only seeds the state. The row compares the two: while they're equal, it's labelled
  // as the current address, and after a replacement as a wallet address.
  const [walletAddress, setWalletAddress] = useState(props.walletAddress);
  const untilClosed = useUnmountSignal();
  // Locks the address row from the moment of confirming. Otherwise the user could pick another
  // address while the call for the earlier one is under way.
  const [hasStarted, setStarted] = useState(false);

  const confirm = onConfirm(async ({ startLoading }) => {
    startLoading();
    setStarted(true);
    await sendCall(wallet, createLinkCall(domainAddress, walletAddress), { signal: untilClosed.current });
    // Reached only if the send resolves. A rejection skips it, so the caller doesn't take over an
    // address that wasn't sent.
    onDone(walletAddress);
  });

  return (
    <Modal>
      <Modal.Header title={t(walletAddress ? 'dns_link_title' : 'dns_unlink_title')} />
      <Modal.Content>
        <List>
          {walletAddress && (
            <List.Item
              title={
                <Text color="textSecondary">
                  {t(walletAddress === props.walletAddress ? 'dns_current_address' : 'dns_wallet_address')}
                </Text>
              }
              value={Address.toShort(walletAddress)}
              subvalue={
                <Text type="body2" color={hasStarted ? 'textTertiary' : 'textAccent'}>
                  {t('dns_replace_button')}
                </Text>
              }
              disabled={hasStarted}
              onPress={() => openReplaceDomainAddress({ domain, onReplace: setWalletAddress })}
            />
          )}
          <FeeRow fee={fee} />
        </List>
      </Modal.Content>
      <Modal.Footer>
        <ActionFooter
          ref={footerRef}
          onPressConfirm={confirm}
          responseOptions={{
            onDone: () => Toast.success(t(walletAddress ? 'dns_address_linked' : 'dns_address_unlinked')),
          }}
        />
      </Modal.Footer>
    </Modal>
  );
}
