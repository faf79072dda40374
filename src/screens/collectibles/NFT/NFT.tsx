/*
 * Shows one collectible in a modal. The address from the route becomes an item through `useNft`,
 * and a loader fills the modal until there is one. The loaded screen gathers the user's verdict,
 * the unverified mark, the privacy setting and the domain's lease, and hands them down to the bar,
 * card, actions and details. Verdicts from the menu, the two buttons and the sheet behind the
 * label all end in the same `judge`, which records them and decides whether the screen closes.
 */
import { Button, Icon, Loader, Modal, Steezy, Text, TouchableOpacity, View } from '@verdane/uikit';
import { StyleSheet } from 'react-native';
import Animated, { FadeOut, useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { openDAppBrowser, openSuspiciousNFTDetails } from '@/navigation/routes/open';
import { useNavigation } from '@/navigation/useNavigation';
import { NAME_STARS } from '@/shared/collectibles/nft-texts';
import type { OldNftItem } from '@/shared/collectibles/OldNftItem';
import { useNftVerdict } from '@/shared/collectibles/useNftVerdict';
import { useAreAmountsHidden } from '@/shared/privacy/AlwaysShowAmounts';
import { STARS } from '@/shared/privacy/useHideableFormatter';
import { checkIsTelegramNumbersNFT, checkIsTonDiamondsNFT } from '@/utils/chain/nft-collections';
import type { Routes } from '@/utils/routes';
import { config } from '@/wallet/config/config';
import { useFlag } from '@/wallet/config/flags';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { TokenApprovalStatus } from '@/wallet/managers/TokenApprovalManager';
import { isMarkedUnverifiedNft, isVerifiedNft } from '@/wallet/managers/token-trust';
import type { Wallet } from '@/wallet/Wallet';
import { useLease } from '../domains/leases';
import { getCollectionName, getTitle, isDomain, isUsername } from '../nft-facts';
import { Details } from './Details';
import { ImageWithTitle } from './ImageWithTitle';
import { NFTActions } from './NFTActions';
import { NFTMenu } from './NFTMenu';
import { Properties } from './Properties';
import { TonDiamondFeature } from './TonDiamondFeature';
import { useNft } from './useNft';
import { judgeNft } from './verdict';

export function NFT({ keyPair }: Routes['NFTItemDetails']) {
  const wallet = useWallet();
  // The check for a wallet sits in a component of its own because the hooks below need one and
  // can't be skipped from render to render. Without a wallet nothing is drawn.
  return wallet ? <LoadedNFT wallet={wallet} address={keyPair.address} /> : null;
}

/**
 * One `Modal` wraps both states, so it stays mounted when the loader gives way to the item.
 * `NFTScreen` mounts only with an item, which lets its hooks read the item's fields without null
 * checks.
 */
function LoadedNFT({ wallet, address }: { wallet: Wallet; address: string }) {
  // Null means that the item is still on its way, or that loading failed and `useNft` is about to
  // close the screen.
  const item = useNft(wallet, address);
  return (
    <Modal>
      {item ? (
        <NFTScreen wallet={wallet} item={item} />
      ) : (
        <>
          <NavBar isModal />
          <View style={styles.loading}>
            <Loader size="medium" />
          </View>
        </>
      )}
    </Modal>
  );
}

function NFTScreen({ wallet, item }: { wallet: Wallet; item: OldNftItem }) {
  const nav = useNavigation();
  const isHidden = useAreAmountsHidden();
  // The user's own verdict, kept apart from the unverified mark below: an approved item that still
  // bears the mark keeps its label, in grey instead of orange, and loses the verdict buttons.
  const isApprovedNow = useNftVerdict(item) === TokenApprovalStatus.Approved;
  const isUnverified = isMarkedUnverifiedNft(item);
  // The flag is read first on purpose. Behind the `&&` the hook would run for some items only,
  // which breaks React's order of hooks.
  const hasAppearance = !useFlag('disable_apperance') && checkIsTonDiamondsNFT(item, wallet.isTestnet);
  // One of the three is enough for a card. An item that has only a description gets none.
  const hasCard = Boolean(item.name || item.collection?.name || item.content.image.baseUrl);
  // Called for every item, as a hook must be; the last argument tells it whether there is a domain
  // to look at.
  const lease = useLease(wallet, item.address, isDomain(item));
  const scrollTop = useSharedValue(0);
  // The offset goes to the bar through a shared value, so scrolling doesn't render the screen
  // again.
  const handleScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollTop.set(contentOffset.y));
  const content = Steezy.useStyle(styles.content);

  /** The screen stays for what the user wants to keep. */
  const judge = (status: TokenApprovalStatus) => {
    // Recorded before the screen closes. Nothing is awaited, so a slow or failed report to the
    // server can't hold the user here.
    judgeNft(wallet, item, status);
    if (status !== TokenApprovalStatus.Approved) nav.goBack();
  };

  // A watch-only wallet sees neither the diamond offer nor the actions, but keeps the menu and the
  // verdict buttons. With amounts hidden, the title in the bar turns into stars and the properties
  // are left out altogether.
  return (
    <>
      <NavBar
        isModal
        scrollTop={scrollTop}
        subtitle={
          isUnverified && (
            <UnverifiedLabel
              isApprovedNow={isApprovedNow}
              onPress={() =>
                openSuspiciousNFTDetails({
                  isApprovedNow,
                  // Curried: the first call only picks the status and returns a handler, and the
                  // verdict falls when that handler runs.
                  handleNewApproveStatus: (status) => () => judge(status),
                })
              }
            />
          )
        }
        rightContent={<NFTMenu item={item} isTestnet={wallet.isTestnet} onVerdict={judge} />}
      >
        {isHidden ? NAME_STARS : getTitle(item)}
      </NavBar>
      <Animated.ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={handleScroll}
        contentContainerStyle={content}
      >
        {isUnverified && !isApprovedNow && <VerdictButtons onVerdict={judge} />}
        {hasCard && <Card item={item} isTestnet={wallet.isTestnet} isHidden={isHidden} />}
        {hasAppearance && !wallet.isWatchOnly && <TonDiamondFeature nft={item} />}
        {!wallet.isWatchOnly && <NFTActions wallet={wallet} item={item} lease={lease} />}
        {!isHidden && <Properties properties={item.attributes} />}
        <Details
          ownerAddress={item.ownerAddressToDisplay ?? item.ownerAddress}
          contractAddress={item.address}
          expiringAt={lease.expiringAt}
        />
      </Animated.ScrollView>
    </>
  );
}

function UnverifiedLabel({ isApprovedNow, onPress }: { isApprovedNow: boolean; onPress(): void }) {
  return (
    <TouchableOpacity hitSlop={4} onPress={onPress} style={styles.unverified}>
      <Text type="body2" color={isApprovedNow ? 'textSecondary' : 'accentOrange'}>
        {t('suspiciousNFTDetails.title')}
      </Text>
      <Icon name="ic-information-circle-12" color={isApprovedNow ? 'iconSecondary' : 'accentOrange'} />
    </TouchableOpacity>
  );
}

/**
 * The fade plays when the parent stops rendering this component, so the condition belongs in the
 * parent and not in here. It is meant for approval, since a report leaves the screen at once.
 */
function VerdictButtons({ onVerdict }: { onVerdict(status: TokenApprovalStatus): void }) {
  return (
    <Animated.View exiting={FadeOut.duration(200)} style={plainStyles.verdict}>
      <Button
        size="medium"
        color="orange"
        stretch
        style={plainStyles.half}
        title={t('suspicious.buttons.report')}
        onPress={() => onVerdict(TokenApprovalStatus.Spam)}
      />
      <Button
        size="medium"
        color="secondary"
        stretch
        style={plainStyles.half}
        title={t('suspicious.buttons.not_spam')}
        onPress={() => onVerdict(TokenApprovalStatus.Approved)}
      />
    </Animated.View>
  );
}

function Card({ item, isTestnet, isHidden }: { item: OldNftItem; isTestnet: boolean; isHidden: boolean }) {
  // Only a diamond may bring its animation or video. Other items show their still image, even if
  // their metadata names more.
  const isDiamond = checkIsTonDiamondsNFT(item, isTestnet);
  // A domain is titled by its `dns` and anything else by its name. While amounts are hidden the
  // stars stand in even for a missing description, so they don't tell whether there is one.
  return (
    <ImageWithTitle
      uri={item.content.image.baseUrl}
      lottieUri={isDiamond ? item.metadata.lottie : undefined}
      videoUri={isDiamond ? item.metadata.animation_url : undefined}
      title={isDomain(item) ? item.dns : item.name}
      collection={getCollectionName(item)}
      isVerified={isVerifiedNft(item)}
      description={isHidden ? STARS : item.description}
      collectionDescription={isHidden ? undefined : item.collection?.description}
      isOnSale={!!item.sale}
      copyableTitle={checkIsTelegramNumbersNFT(item)}
      bottom={isUsername(item) && <IssuedByTelegram />}
    />
  );
}

/**
 * The link is a text nested in a text, so it wraps with the sentence like any other word. Its
 * address is read from the config on the press, not on render.
 */
const IssuedByTelegram = () => (
  <Text type="body2" color="textSecondary" style={plainStyles.issuer}>
    {t('username_issued_by_telegram')}
    <Text
      role="link"
      type="body2"
      color="textAccent"
      onPress={() => openDAppBrowser(config.get('usernames_market_url'))}
    >
      {t('username_manage_name_button')}
    </Text>
  </Text>
);

const plainStyles = StyleSheet.create({
  verdict: { flexDirection: 'row', gap: 12, marginBottom: 16 },
  half: { flex: 1 },
  issuer: { marginTop: 12 },
});

/**
 * The 16 at the sides is what the strip in `Properties` takes back with its margin of -16, so both
 * numbers must change together.
 */
const styles = Steezy.create(({ safeArea }) => ({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: safeArea.bottom },
  unverified: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 4 },
}));
