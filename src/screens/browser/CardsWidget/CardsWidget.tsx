/*
 * Shows the wallet's cards, or a banner that offers one when there are none. Both depend on the
 * wallet's cards state: closing the banner calls the cards manager, and the widget shows what the
 * state then says. The banner and the rows of the list lead to the same web view.
 */
import { Button, Icon, Spacer, Steezy, Text, TouchableOpacity, View } from '@verdane/uikit';
import { LayoutAnimation } from 'react-native';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { createWalletStateHook } from '@/wallet/hooks/wallet-state';
import { CardsManager } from '@/wallet/managers/CardsManager';
import { vd } from '@/wallet/vd';
import { CardsList } from './CardsList';

const useCardsState = createWalletStateHook(({ cards }) => cards.state, CardsManager.INITIAL_STATE);

/** The wallet's payment cards; who has none is invited to order one, until they close the invitation. */
export function CardsWidget() {
  // Accounts are checked first, so a wallet with cards shows them even if the banner was once
  // closed. With neither cards nor banner, nothing is rendered.
  const { accounts, onboardBannerDismissed } = useCardsState();
  if (accounts.length > 0) return <CardsList accounts={accounts} />;
  return (
    !onboardBannerDismissed && (
      <OnboardBanner onDismissBanner={() => vd.wallet?.cards.dismissOnboardBanner()} />
    )
  );
}

/**
 * Knows nothing of the wallet: whoever renders it decides what closing does, and has to take the
 * banner away.
 */
export function OnboardBanner({ onDismissBanner }: { onDismissBanner(): void }) {
  const nav = useNavigation();
  // LayoutAnimation applies to the next layout change, so it is set up in the same press that
  // dismisses the banner. Set up later, it would miss the change.
  const dismiss = () => {
    onDismissBanner();
    // What stands below slides up.
    LayoutAnimation.easeInEaseOut();
  };
  return (
    <View style={styles.banner}>
      <Icon name="ic-cards-stack-44" color="iconSecondary" />
      <View style={styles.texts}>
        <Text type="label1">Bank Card</Text>
        <Text type="body2" color="textSecondary">
          Pay in TON, convert to USD without commission.
        </Text>
        <Spacer y={12} />
        <Button
          size="small"
          color="tertiary"
          title="More details"
          onPress={() => nav.push('HoldersWebView', {})}
        />
      </View>
      <TouchableOpacity
        accessibilityLabel={t('accessibility.close')}
        hitSlop={8}
        style={styles.close}
        onPress={dismiss}
      >
        <Icon name="ic-close-16" color="iconSecondary" />
      </TouchableOpacity>
    </View>
  );
}

/**
 * The bottom margin belongs to the banner, so the gap goes away with it. The close button lies
 * over the row and takes no space in it; the extra padding makes the texts end 32 from the
 * banner's right edge, while the button's edge is 16 from it.
 */
const styles = Steezy.create(({ colors, corners }) => ({
  banner: {
    flexDirection: 'row',
    gap: 16,
    marginBottom: 32,
    padding: 16,
    borderRadius: corners.medium,
    backgroundColor: colors.backgroundContent,
  },
  texts: { flex: 1, alignItems: 'flex-start', paddingRight: 16 },
  close: { position: 'absolute', top: 16, right: 16 },
}));
