/*
 * Lists the wallets in sorted order as radio rows, and a tap on one either switches the app to it
 * or hands its identifier to `onSelect`, then closes the sheet. A wallet named by `flashId` is
 * scrolled to and shimmers. The scroll offset and the shimmer's delay both rest on the fixed row
 * height, so a change to the row's layout has to be matched in `ROW_HEIGHT`.
 */
import {
  Button,
  deviceHeight,
  Flash,
  Haptics,
  Icon,
  List,
  Modal,
  StatusBarHeight,
  Steezy,
  View,
} from '@verdane/uikit';
import { memo, useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { WalletListItem } from '@/shared/wallets/WalletListItem';
import type { Routes } from '@/utils/routes';
import { useWallets } from '@/wallet/hooks/WalletContext';
import { vd } from '@/wallet/vd';
import { sortWallets } from './sortWallets';
import { WalletTotal } from './WalletTotal';

const ROW_HEIGHT = 76;
/**
 * The shimmer of a long list starts at 1400 ms, which leaves the scroll 600 ms to arrive.
 */
const SCROLL_DELAY_MS = 800;

/** Switches the current wallet or, with `onSelect`, picks one that can answer a connected app. */
export const SwitchWalletModal = memo(function SwitchWalletModal(props: Routes['/switch-wallet']) {
  // Without `selected` the mark stands on the current wallet. The default is read when the
  // component renders and is not a subscription.
  const { selected = vd.wallet?.identifier, flashId, onSelect } = props;
  const nav = useNavigation();
  // The filter applies only with `onSelect`; a plain switch offers watch-only and signer wallets
  // too.
  const wallets = sortWallets(useWallets()).filter(
    ({ isWatchOnly, isSigner }) => !onSelect || !(isWatchOnly || isSigner),
  );
  // The index is taken after sorting and filtering, so it matches the row on the screen. It is -1
  // when there is no `flashId` or its wallet was filtered out.
  const scrollView = useScrollToRow(wallets.findIndex(({ identifier }) => identifier === flashId));
  // In a long list the shimmer waits for the scroll.
  const flashDelay = deviceHeight - StatusBarHeight < wallets.length * ROW_HEIGHT ? 1400 : 600;

  const choose = (identifier: string) => {
    if (onSelect) {
      Haptics.selection();
      onSelect(identifier);
    } else {
      // The switch is not awaited, so the sheet closes at once.
      void vd.switchWallet(identifier);
    }
    nav.goBack();
  };

  return (
    <Modal>
      <Modal.Header title={t('wallets')} />
      <Modal.ScrollView ref={scrollView} safeArea>
        <List>
          {wallets.map((wallet) => (
            <Flash key={wallet.identifier} disabled={wallet.identifier !== flashId} delay={flashDelay}>
              <WalletListItem
                wallet={wallet}
                role="radio"
                checked={wallet.identifier === selected}
                subtitle={<WalletTotal wallet={wallet} />}
                rightContent={
                  wallet.identifier === selected && <Icon name="ic-donemark-thin-28" color="accentBlue" />
                }
                onPress={() => choose(wallet.identifier)}
              />
            </Flash>
          ))}
        </List>
        <View style={styles.footer}>
          <Button
            title={t('add_wallet')}
            size="small"
            color="secondary"
            onPress={() => nav.replaceModal('/add-wallet')}
          />
        </View>
      </Modal.ScrollView>
    </Modal>
  );
});

/**
 * Returns a ref for the scroll view and scrolls it once per index after the delay. Row 5, for
 * instance, goes to 5 * 76 = 380. A negative index means that there is no row to go to.
 */
function useScrollToRow(index: number) {
  const scrollView = useRef<ScrollView>(null);
  useEffect(() => {
    if (index < 0) return;
    const scroll = () => scrollView.current?.scrollTo({ y: index * ROW_HEIGHT, animated: true });
    const timer = setTimeout(scroll, SCROLL_DELAY_MS);
    // Closing the sheet early or a new index cancels the waiting scroll.
    return () => clearTimeout(timer);
  }, [index]);
  return scrollView;
}

const styles = Steezy.create({ footer: { alignItems: 'center', paddingTop: 8, paddingBottom: 24 } });
