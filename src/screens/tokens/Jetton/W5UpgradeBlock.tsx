/*
 * Shows a card that leads to the W5 stories and can be dismissed. Wallet, status and feature flag
 * are read first, and together they decide whether the card appears and which buttons it has.
 * Dismissing marks the wallets themselves, and the card goes by the status of the current one.
 */
import { Button, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { openW5Stories } from '@/shared/wallets/w5-upgrade';
import { DevFeature, useDevFeatureEnabled } from '@/store/dev-features';
import { useWallet, useWalletStatus } from '@/wallet/hooks';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';

/**
 * Several wallets can share one key, and each carries its own mark, so all of them are marked;
 * otherwise the card would return on switching to a sibling. The network is compared too, so a
 * testnet wallet of the same key is left alone.
 */
function hideForKey({ pubkey, network }: Wallet) {
  for (const wallet of vd.wallets.values()) {
    if (wallet.pubkey === pubkey && wallet.network === network) wallet.hideW5Block();
  }
}

/** Offers a W5 wallet, which pays the fees of USDT transfers in USDT, to a key that has none. */
export function W5UpgradeBlock() {
  const wallet = useWallet();
  const isHidden = useWalletStatus(({ isW5BlockHidden }) => isW5BlockHidden);
  const hasSeenStories = useDevFeatureEnabled(DevFeature.W5StoriesShown);
  // Without a wallet the first condition already returns, so `wallet` is set for `hideForKey`
  // below. The return has to stay after the hooks.
  if (!wallet?.isMnemonic || vd.hasW5WithCurrentPubkey || isHidden) return null;

  // The flag for the stories changes the label of the first button and adds the second one, so the
  // card can be dismissed only after the flag is set.
  return (
    <View style={styles.card}>
      <View style={styles.offer}>
        <View style={styles.texts}>
          <Text type="label1">{t('upgrade_to_w5.title')}</Text>
          <Text type="body2" color="textSecondary">
            {t('upgrade_to_w5.description')}
          </Text>
        </View>
        <W5Icon />
      </View>
      <View style={styles.buttons}>
        <Button
          size="small"
          color="green"
          title={t(hasSeenStories ? 'upgrade_to_w5.about_button' : 'upgrade_to_w5.try_button')}
          onPress={() => openW5Stories()}
        />
        {hasSeenStories && (
          <Button
            size="small"
            color="tertiary"
            title={t('upgrade_to_w5.hide_button')}
            onPress={() => hideForKey(wallet)}
          />
        )}
      </View>
    </View>
  );
}

/**
 * Hidden from screen readers, which would otherwise read the drawn letters as part of the offer.
 */
const W5Icon = () => (
  <View aria-hidden style={styles.icon}>
    <Text type="label1" fontWeight={800} color="constantWhite">
      W5
    </Text>
  </View>
);

const styles = Steezy.create(({ colors, corners }) => ({
  card: {
    gap: 12,
    marginHorizontal: 16,
    padding: 16,
    borderRadius: corners.medium,
    backgroundColor: colors.backgroundContent,
  },
  offer: { flexDirection: 'row', gap: 16 },
  texts: { flex: 1 },
  buttons: { flexDirection: 'row', gap: 8 },
  icon: {
    width: 44,
    height: 44,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accentGreen,
  },
}));
