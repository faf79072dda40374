/*
 * Three modals for receiving Toncoin, a jetton or an inscription, which share one page and differ
 * in the name, the QR code's scale and the link they hand it. The page takes the address from the
 * current wallet and passes it to the given createLink, so no modal has to know the address
 * itself.
 */
import { Modal, Picture, Steezy, TonIcon } from '@verdane/uikit';
import { memo, type ReactElement, useState } from 'react';
import { t } from '@/i18n/translator';
import type { RouteProps } from '@/utils/routes';
import { Address } from '@/wallet/address/Address';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useJettons } from '@/wallet/hooks/wallet-state';
import { isMarkedUnverified } from '@/wallet/managers/token-trust';
import { ReceiveTokenContent } from './ReceiveTokenContent';
import { createInscriptionLink, createJettonLink, createTonLink } from './receive-links';

export function ReceiveModal() {
  return (
    <ReceivePage
      tokenName="Toncoin"
      fullTokenName={'Toncoin\u00a0TON'}
      createLink={createTonLink}
      logo={<TonIcon size="small" />}
      qrCodeScale={0.8}
    />
  );
}

export function ReceiveJettonModal({ jettonAddress }: RouteProps<'/receive/jetton/'>) {
  const jettons = useJettons((state) => state.jettonBalances);
  // Looked up once, in the state's initializer: a later change of balances, even one that drops
  // the jetton, leaves the name and the warning as they were on opening. A jetton that isn't held
  // gives undefined, so name, logo and mark are absent, while the link is still built from the
  // route's address.
  const [jetton] = useState(() => jettons.find((held) => Address.compare(held.jettonAddress, jettonAddress)));
  const metadata = jetton?.metadata;

  return (
    <ReceivePage
      tokenName={metadata?.symbol}
      isUnverified={jetton && isMarkedUnverified(jetton)}
      createLink={(address) => createJettonLink(address, jettonAddress)}
      logo={metadata?.image ? <Picture uri={metadata.image} style={styles.jettonLogo} /> : undefined}
      qrCodeScale={0.67}
    />
  );
}

export const ReceiveInscriptionModal = memo(function ReceiveInscriptionModal(
  inscription: RouteProps<'ReceiveInscription'>,
) {
  return (
    <ReceivePage
      tokenName={inscription.ticker}
      isUnverified={isMarkedUnverified(inscription)}
      createLink={(address) => createInscriptionLink(address, inscription)}
      qrCodeScale={0.67}
    />
  );
});

interface ReceivePageProps {
  tokenName: string | undefined;
  /** Stands in the warning. */
  fullTokenName?: string;
  createLink(address: string): string;
  isUnverified?: boolean;
  logo?: ReactElement;
  qrCodeScale: number;
}

/**
 * Only Toncoin gives a fullTokenName, so its title says "Toncoin" and its description "Toncoin
 * TON", with a no-break space that keeps the two on one line. The others repeat tokenName.
 */
function ReceivePage({ tokenName, fullTokenName = tokenName, createLink, ...rest }: ReceivePageProps) {
  // Undefined without a wallet; the modal then shows its header alone, and createLink isn't
  // called.
  const address = useWallet()?.address.ton.friendly;

  return (
    <Modal>
      <Modal.Header />
      <Modal.ScrollView>
        {address && (
          <ReceiveTokenContent
            {...rest}
            address={address}
            qrAddress={createLink(address)}
            title={t('receiveModal.receive_title', { tokenName })}
            description={t('receiveModal.receive_description', { tokenName: fullTokenName })}
          />
        )}
      </Modal.ScrollView>
    </Modal>
  );
}

const styles = Steezy.create({
  jettonLogo: { width: 44, height: 44, borderRadius: 22 },
});
