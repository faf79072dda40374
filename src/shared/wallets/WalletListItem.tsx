/*
 * Draws one wallet as a list row: its icon on a circle in the wallet's colour, its name, and a tag
 * for each kind that applies. Name, colour and icon are read from the wallet's config through the
 * external state hook, the tags straight from the instance at render.
 */
import { getWalletColorHex, List, Steezy, Text, View, WalletIcon } from '@verdane/uikit';
import { type ComponentProps, memo } from 'react';
import { t } from '@/i18n/translator';
import { Tag } from '@/legacy-uikit/Tag';
import { useThemeName } from '@/store/useThemeName';
import { useExternalState } from '@/wallet/hooks/useExternalState';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';

interface WalletListItemProps extends ComponentProps<typeof List.Item> {
  /**
   * `memo` compares this by identity, so a change inside the same instance gets past it only
   * through the hook.
   */
  wallet: Wallet;
}

/** A list row with a wallet's icon, name and tags. */
export const WalletListItem = memo(function WalletListItem({ wallet, ...props }: WalletListItemProps) {
  // A renamed wallet is still the same instance.
  const { name, color, emoji } = useExternalState(vd.walletsSnapshot, () => wallet.config, [wallet]);
  const backgroundColor = getWalletColorHex(color, useThemeName());

  // The caller's props are spread last, so a `title` or `leftContent` among them replaces the one
  // built here.
  return (
    <List.Item
      leftContent={
        <View style={[styles.circle, { backgroundColor }]}>
          <WalletIcon value={emoji} size={24} color="constantWhite" emojiStyle={styles.emoji.static} />
        </View>
      }
      title={
        <View style={styles.title}>
          <Text type="label1" numberOfLines={1} style={styles.name.static}>
            {name}
          </Text>
          {wallet.isW5Beta && <Tag type="positive">W5 Beta</Tag>}
          {wallet.isW5Final && <Tag type="positive">W5</Tag>}
          {wallet.isTestnet && <Tag>Testnet</Tag>}
          {wallet.isWatchOnly && <Tag>{t('watch_only')}</Tag>}
          {wallet.isSigner && <Tag>Signer</Tag>}
          {wallet.isKeystone && <Tag>Keystone</Tag>}
          {wallet.isLedger && <Tag>Ledger</Tag>}
        </View>
      }
      {...props}
    />
  );
});

/**
 * `flexShrink` makes a long name give way, so that the tags after it keep their room.
 */
const styles = Steezy.create({
  circle: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  emoji: { fontSize: 20 },
  title: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1 },
});
