/*
 * Lists the domains in the shared store of expiring ones, each row leading to the domain's own
 * screen. For a wallet with a mnemonic it also offers to renew them all at once. That button
 * closes this sheet, waits a moment, and then opens the confirmation with the wallet and the list
 * as they were when it was pressed.
 */
import { List, Modal, Text } from '@verdane/uikit';
import { ScrollView } from 'react-native';
import { t } from '@/i18n/translator';
import { BottomButtonWrap, BottomButtonWrapHelper } from '@/legacy-uikit/BottomButtonWrap';
import { Button } from '@/legacy-uikit/Button';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { openNFT } from '@/navigation/routes/open';
import { useNavigation } from '@/navigation/useNavigation';
import { useExpiringDomains, WARNING_PERIOD_DAYS } from '@/shared/collectibles/expiring-domains';
import { getDaysLeft, getRenewedUntil } from '@/shared/collectibles/lease';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { delay } from '@/utils/timing/delay';
import { Address } from '@/wallet/address/Address';
import { useWallet } from '@/wallet/hooks/WalletContext';
import type { ExpiringDomain } from '@/wallet/indexer/replies/dns';
import { openConfirmRenewAllDomains } from './ConfirmRenewAllDomains';

/**
 * How long the next sheet is held back after this one is told to close.
 */
const CLOSING_MS = 350;

/** The domains that expire soon. */
export function RenewAllDomainModal() {
  const nav = useNavigation();
  const wallet = useWallet();
  const items = useExpiringDomains((state) => state.items);

  // The wallet and items come from the render in which the button was pressed, so a change in the
  // store during the wait doesn't alter what is confirmed. Without a wallet, nothing opens.
  const renewAll = async () => {
    nav.goBack();
    await delay(CLOSING_MS);
    if (wallet) openConfirmRenewAllDomains(wallet, items);
  };

  return (
    <Modal>
      <NavBar isModal isClosedButton hideBackButton>
        {t('expiring_domains')}
      </NavBar>
      <ScrollView showsVerticalScrollIndicator={false}>
        <List>
          {items.map((item) => (
            <DomainRow key={item.dns_item.address} {...item} />
          ))}
        </List>
        <BottomButtonWrapHelper />
      </ScrollView>
      {/* The keys of other wallets aren't in the app: each domain is renewed on its own there. */}
      {wallet?.isMnemonic && items.length > 0 && (
        <BottomButtonWrap>
          <Button onPress={renewAll}>{t('dns_renew_all_until_btn', { untilDate: getRenewedUntil() })}</Button>
        </BottomButtonWrap>
      )}
    </Modal>
  );
}

function DomainRow({ name, expiring_at, dns_item }: ExpiringDomain) {
  // The list gives Unix seconds, while the days are counted from milliseconds: 1,700,000,000
  // becomes 1,700,000,000,000.
  const count = getDaysLeft(expiring_at * 1000);
  return (
    <List.Item
      title={name}
      subtitle={
        <Text
          type="body2"
          numberOfLines={1}
          color={count <= WARNING_PERIOD_DAYS ? 'accentRed' : 'textSecondary'}
        >
          {t('dns_renew_valid_caption', { count })}
        </Text>
      }
      chevron
      onPress={() =>
        openNFT({ address: Address.parse(dns_item.address).toFriendly(), currency: CryptoCurrencies.Ton })
      }
    />
  );
}
