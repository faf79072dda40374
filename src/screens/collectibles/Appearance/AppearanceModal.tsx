/*
 * Lets the user pick an accent and applies the diamond behind it. The wallet's NFTs are turned
 * into a sorted list of choices, and the modal keeps only an index into it, shared by the list and
 * the button. Confirming either stores the diamond's address in the wallet or, for an accent
 * without a diamond, leads to the NFT category of the browser. The modal closes first in both
 * cases.
 */
import { Modal, ns, Steezy, Text, View } from '@verdane/uikit';
import { useEffect, useMemo, useRef, useState } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import { t } from '@/i18n/translator';
import { navigate } from '@/navigation/helpers';
import { useNavigation } from '@/navigation/useNavigation';
import { mapNewNftToOldNftData } from '@/shared/collectibles/OldNftItem';
import { checkIsTonDiamondsNFT } from '@/utils/chain/nft-collections';
import type { Routes } from '@/utils/routes';
import { delay } from '@/utils/timing/delay';
import { Address } from '@/wallet/address/Address';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useNftsState } from '@/wallet/hooks/wallet-state';
import { ACCENT_ITEM_WIDTH, AccentItem } from './AccentItem';
import { type AccentChoice, createAccentChoices } from './accent-choices';
import { CustomButton } from './CustomButton';

const CLOSING_MS = 300;
/**
 * The gap and the indent serve both the list's style and the sum for its first scroll position.
 * Changing one place without the other would put the chosen card off centre.
 */
const GAP = 12;
const INDENT = 16;

/** Gives the app the colour of a diamond that the wallet owns. */
export function AppearanceModal({ selectedAccentNFTAddress }: Routes['APPEARANCE']) {
  const wallet = useWallet();
  const nav = useNavigation();
  const accents = useAccentChoices();
  const current = useNftsState(({ selectedDiamond }) => selectedDiamond?.address);
  // Runs once, on the first render. The diamond named by the route goes before the one in use.
  // `findIndex` gives -1 for no match, so with -1 and 3 the choice is 3, and with -1 twice it is
  // 0.
  const [selected, setSelected] = useState(() => {
    const find = (address?: string) => accents.findIndex(({ nft }) => Address.compare(nft?.address, address));
    return [find(selectedAccentNFTAddress), find(current)].find((index) => index >= 0) ?? 0;
  });
  // The list is built anew when the wallet's NFTs change and may become shorter than the kept
  // index; the first choice then stands in.
  const { available, nft } = accents[selected] ?? accents[0];

  const confirm = async () => {
    nav.goBack();
    // The plain default has no `nft`, so `undefined` is passed on to the wallet as the selected
    // diamond.
    if (available) return wallet?.nfts.setSelectedDiamond(nft?.address);
    // Gives the modal time to close before the next screen is opened.
    await delay(CLOSING_MS);
    navigate('Category', { categoryId: 'nft' });
  };

  return (
    <Modal>
      <Modal.Header title={t('appearance_title')} />
      <Modal.Content safeArea>
        <View style={styles.description}>
          <Text color="textSecondary">{t('appearance_description')}</Text>
        </View>
        <AccentList accents={accents} selected={selected} onSelect={setSelected} />
        <View style={styles.button}>
          <CustomButton accents={accents} selectedAccentIndex={selected} onPress={confirm}>
            {t(available ? 'appearance_confirm' : 'nft_open_in_marketplace')}
          </CustomButton>
        </View>
      </Modal.Content>
    </Modal>
  );
}

function useAccentChoices() {
  const wallet = useWallet();
  const accountNfts = useNftsState((state) => state.accountNfts);
  return useMemo(() => {
    const diamonds = Object.values(accountNfts).filter((nft) =>
      checkIsTonDiamondsNFT(nft, wallet?.isTestnet ?? false),
    );
    // The second argument says whether accents without a diamond are listed too: a signer wallet
    // gets only those it can apply.
    return createAccentChoices(
      diamonds.map((nft) => mapNewNftToOldNftData(nft, wallet?.address.ton.friendly)),
      !wallet?.isSigner,
    );
  }, [accountNfts, wallet]);
}

interface AccentListProps {
  accents: readonly AccentChoice[];
  selected: number;
  onSelect(index: number): void;
}

/** Begins with the selected accent in the middle. */
function AccentList({ accents, selected, onSelect }: AccentListProps) {
  const { width } = useWindowDimensions();
  const content = Steezy.useStyle(styles.list);
  const scrollView = useRef<ScrollView>(null);
  // The left edge of the card, less half the screen, plus half a card. With sizes unscaled, index
  // 2 on a screen 390 wide gives 144 * 2 + 16 - 195 + 66 = 175. The ref keeps the first result, so
  // later taps don't move the list.
  const initialOffset = useRef(
    ns(ACCENT_ITEM_WIDTH + GAP) * selected + ns(INDENT) - width / 2 + ns(ACCENT_ITEM_WIDTH) / 2,
  );
  useEffect(() => {
    // Puts the scroll off to a later tick, after this effect has returned; the cleanup cancels it
    // if the modal is gone by then.
    const timer = setTimeout(() =>
      scrollView.current?.scrollTo({ x: initialOffset.current, animated: false }),
    );
    return () => clearTimeout(timer);
  }, []);

  // Two diamonds can share an accent id, so an owned one is keyed by its address. The dividing bar
  // relies on the order of the choices, where those that can be applied come first.
  return (
    <ScrollView
      ref={scrollView}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={content}
    >
      {accents.map((accent, index) => (
        <AccentItem
          key={accent.nft?.address ?? accent.id}
          accent={accent}
          selected={index === selected}
          isLastAvailable={accent.available && !accents[index + 1]?.available}
          onPress={() => onSelect(index)}
        />
      ))}
    </ScrollView>
  );
}

const styles = Steezy.create({
  description: { paddingHorizontal: 16, paddingBottom: 16 },
  list: { paddingHorizontal: INDENT, gap: GAP },
  button: { marginTop: 32, paddingHorizontal: 16, paddingBottom: 16 },
});
