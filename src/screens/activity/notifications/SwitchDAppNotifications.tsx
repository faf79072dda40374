import { FastImage, Steezy, View } from '@verdane/uikit';
import { useState } from 'react';
import { SwitchItem } from '@/legacy-uikit/List/SwitchItem';
import { disableNotifications, enableNotifications, getSessionId } from '@/tonconnect/connected-apps/pushes';
import type { ConnectedApp } from '@/tonconnect/connected-apps/records';
import { useUnlockVault } from '@/wallet/hooks/security';
import { useWallet } from '@/wallet/hooks/WalletContext';
import type { Wallet } from '@/wallet/Wallet';

/** Whether a connected app may notify the wallet. The switch moves at once, and goes back when the change fails. */
export function SwitchDAppNotifications({ app }: { app: ConnectedApp }) {
  const wallet = useWallet();
  const obtainProofToken = useObtainProofToken();
  const [wanted, setWanted] = useState<boolean>();

  const toggle = async () => {
    if (!wallet) return;
    const value = !app.notificationsEnabled;
    setWanted(value);
    if (await obtainProofToken(wallet)) {
      await (value
        ? enableNotifications(wallet, app.url, getSessionId(app))
        : disableNotifications(wallet, app.url));
    }
    setWanted(undefined);
  };

  return (
    <SwitchItem
      icon={
        <View style={styles.icon}>
          <FastImage source={app.icon} style={styles.picture} />
        </View>
      }
      title={app.name}
      value={wanted ?? app.notificationsEnabled}
      disabled={wanted !== undefined}
      onChange={toggle}
    />
  );
}

/** The push service serves only wallets that have proven themselves. False when the user declines to. */
function useObtainProofToken() {
  const unlockVault = useUnlockVault();
  return async (wallet: Wallet) => {
    if (wallet.tonProof.tonProofToken) return true;
    try {
      const keys = await unlockVault(wallet.identifier);
      await wallet.tonProof.obtainProof(await keys.getKeyPair());
      return true;
    } catch {
      return false;
    }
  };
}

const styles = Steezy.create(({ colors, corners }) => ({
  icon: {
    width: 44,
    height: 44,
    marginRight: 16,
    borderRadius: corners.small,
    overflow: 'hidden',
    backgroundColor: colors.backgroundContentTint,
  },
  picture: { width: '100%', height: '100%' },
}));
