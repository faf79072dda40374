/*
 * Builds the list of actions for the open page and shows it in a popup hung on the bar's menu
 * button. The caller decides what is on offer by passing a handler or leaving it out, and a choice
 * simply runs the handler stored in the chosen item.
 */
import { copyText, Spacer } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { Icon } from '@/legacy-uikit/icons/Icon';
import type { LegacyIconNames } from '@/legacy-uikit/icons/icons';
import { PopupSelect } from '@/legacy-uikit/popups/PopupSelect';
import { Text } from '@/legacy-uikit/Text';
import { shareText } from '@/platform/system/share';
import { MenuButton } from './BrowserNavBar';

/** The menu's window goes before the system's sheet comes. */
const SHARE_DELAY_MS = 300;

interface MenuItem {
  label: string;
  icon: LegacyIconNames;
  onPress(): void;
}

interface BrowserMenuProps {
  url: string;
  onRefresh(): void;
  /** Only for an app that sends notifications. */
  onMute?(): void;
  /** Only for a connected page. */
  onDisconnect?(): void;
}

export function BrowserMenu({ url, onRefresh, onMute, onDisconnect }: BrowserMenuProps) {
  // A failed share is swallowed here, since nothing awaits the timer and the rejection would go
  // unhandled.
  const share = () => setTimeout(() => shareText(url).catch(() => {}), SHARE_DELAY_MS);
  // A missing handler leaves undefined in its place, which the filter below takes out. The order
  // here is the order on the screen.
  const items: (MenuItem | undefined)[] = [
    { label: t('browser.actions.refresh'), icon: 'ic-refresh-16', onPress: onRefresh },
    onMute && { label: t('browser.actions.mute'), icon: 'ic-bell-disable-16', onPress: onMute },
    { label: t('browser.actions.share'), icon: 'ic-share-16', onPress: share },
    { label: t('browser.actions.copy_link'), icon: 'ic-copy-16', onPress: copyText(url) },
    onDisconnect && {
      label: t('browser.actions.disconnect'),
      icon: 'ic-disconnect-16',
      onPress: onDisconnect,
    },
  ];

  // Labels serve as keys, so two items must not share one.
  return (
    <PopupSelect
      items={items.filter((item) => item !== undefined)}
      keyExtractor={({ label }) => label}
      autoWidth
      minWidth={180}
      renderItem={({ label, icon }) => (
        <>
          <Icon name={icon} color="accentPrimary" />
          <Spacer x={12} />
          <Text variant="label1">{label}</Text>
        </>
      )}
      onChange={({ onPress }) => onPress()}
    >
      <MenuButton />
    </PopupSelect>
  );
}
