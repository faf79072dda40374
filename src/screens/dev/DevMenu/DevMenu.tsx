/*
 * Shows facts about the build and the wallet, flips two switches, and empties caches or adds a
 * sample notification for the current wallet. The dev mode switch lives in config and needs a
 * redraw by hand, while the HTTP switch goes through the store of dev features. The page also
 * works with no wallet: the rows that need one then do nothing.
 */
import { copyText, List, Screen, Spacer } from '@verdane/uikit';
import { useReducer } from 'react';
import { openLogs } from '@/navigation/routes/open';
import { clipboard } from '@/platform/system/clipboard';
import { device } from '@/platform/system/device';
import { push } from '@/platform/system/push';
import { SwitchRow } from '@/shared/components/SwitchRow';
import { DevFeature, useDevFeatureEnabled, useDevFeaturesToggle } from '@/store/dev-features';
import { NotificationType, useNotificationsStore } from '@/store/notifications/store';
import { config } from '@/wallet/config/config';
import { useWallet } from '@/wallet/hooks/WalletContext';

const SAMPLE_APP = 'https://dapp.example';
/**
 * Put together once, when the module loads, so the row shows the same text that it copies.
 */
const version = `${device.appVersion} (${device.buildNumber})`;

/**
 * If no token can be had, or copying fails, the tap ends without a message and the clipboard is
 * not written by the later step.
 */
const copyPushToken = () =>
  push
    .getToken()
    .then(clipboard.setText)
    .catch(() => {});

/** Switches and shortcuts for whoever works on the app. Its texts are English in every language. */
export function DevMenu() {
  const wallet = useWallet();
  // Config is read while rendering, so a change shows only after this forces another render.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const usesHttp = useDevFeatureEnabled(DevFeature.UseHttpProtocol);
  const { toggleFeature } = useDevFeaturesToggle().actions;
  const isDevMode = config.get('devmode_enabled');

  const toggleDevMode = () => config.set({ devmode_enabled: !isDevMode }).then(redraw);
  // All three activity lists are reset, because each is a list object of its own. Without a wallet
  // the loop meets three undefined entries and skips them.
  const clearHistory = () => {
    for (const list of [wallet?.activityList, wallet?.jettonActivityList, wallet?.tonActivityList]) {
      list?.reset();
    }
  };
  const addNotification = () => {
    if (!wallet) return;
    // The raw form of the address serves twice, as the account within the notification and as the
    // key argument beside it, so the two agree.
    const { raw } = wallet.address.ton;
    const sample = {
      type: NotificationType.CONSOLE_DAPP_NOTIFICATION,
      account: raw,
      message: 'Test notification added',
      dapp_url: SAMPLE_APP,
      link: SAMPLE_APP,
      received_at: Date.now(),
    };
    // Taken through getState because this runs on a tap: the menu needs the action, not a
    // subscription to the notifications.
    void useNotificationsStore.getState().actions.addNotification(sample, raw);
  };

  return (
    <Screen>
      <Screen.Header title="Dev Menu" />
      <Screen.ScrollView withBottomInset>
        <List>
          <SwitchRow title="Dev mode" value={isDevMode} onChange={toggleDevMode} />
          <List.Item title="Version" value={version} onPress={copyText(version)} />
          <List.Item title="Wallet contract" value={wallet?.version} />
          <List.Item title="Logs" onPress={openLogs} />
          <List.Item title="App config" navigate="/dev/config" />
          <SwitchRow
            title="Use HTTP protocol in browser"
            value={usesHttp}
            onChange={() => toggleFeature(DevFeature.UseHttpProtocol)}
          />
        </List>
        <List>
          <List.Item title="Clear transactions cache" onPress={clearHistory} />
          <List.Item title="Clear jettons cache" onPress={() => wallet?.jettons.reset()} />
          <List.Item title="Clear NFTs cache" onPress={() => wallet?.nfts.reset()} />
        </List>
        <List>
          <List.Item title="Copy FCM token" onPress={copyPushToken} />
          <List.Item title="Push notification" onPress={addNotification} />
        </List>
        <Spacer y={16} />
      </Screen.ScrollView>
    </Screen>
  );
}
