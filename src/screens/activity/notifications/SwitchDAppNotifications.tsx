/*
 * Draws the switch of one connected app and carries its change through. Pressing it records the
 * wanted value, obtains a proof token, and then turns the app's notifications on or off. Until
 * that ends, the wanted value covers the stored one and the switch is locked, which keeps a second
 * change from starting in between.
 */
import { FastImage, Steezy, View } from '@verdane/uikit';
import { useState } from 'react';
import { SwitchItem } from '@/legacy-uikit/List/SwitchItem';
import { obtainProofToken } from '@/shared/signing/obtainProofToken';
import { disableNotifications, enableNotifications, getSessionId } from '@/tonconnect/connected-apps/pushes';
import type { ConnectedApp } from '@/tonconnect/connected-apps/records';
import { useWallet } from '@/wallet/hooks/WalletContext';

/** Whether a connected app may notify the wallet. The switch moves at once, and goes back when the change fails. */
export function SwitchDAppNotifications({ app }: { app: ConnectedApp }) {
  const wallet = useWallet();
  // Undefined means that no change is under way. A wanted `false` still covers a stored `true`,
  // because `??` passes over null and undefined alone.
  const [wanted, setWanted] = useState<boolean>();

  const toggle = async () => {
    if (!wallet) return;
    const value = !app.notificationsEnabled;
    setWanted(value);
    try {
      // Comes first: if it fails, the app's setting isn't touched.
      await obtainProofToken(wallet);
      await (value
        ? enableNotifications(wallet, app.url, getSessionId(app))
        : disableNotifications(wallet, app.url));
    } catch {}
    // Reached after success and failure alike, since the catch swallows the error; the stored
    // value shows again.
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
