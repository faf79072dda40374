/*
 * Puts a button with an ellipsis into the header. It opens a popup with a single item, and
 * pressing that hands `url` to the app's own browser.
 */
import { Button, Icon } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { PopupMenu, PopupMenuItem } from '@/legacy-uikit/popups/PopupMenu';
import { openDAppBrowser } from '@/navigation/routes/open';

/** The header's menu, whose one item opens a page of the block explorer. */
export function ExplorerMenu({ url }: { url: string }) {
  const item = (
    <PopupMenuItem
      key="explorer"
      shouldCloseMenu
      waitForAnimationEnd
      text={t('jetton_open_explorer')}
      icon={<Icon name="ic-globe-16" color="accentBlue" />}
      onPress={() => openDAppBrowser(url)}
    />
  );
  // The popup wraps the button that opens it. The button shows only an icon, so its label is what
  // a screen reader has to say.
  return (
    <PopupMenu items={[item]} width={180}>
      <Button
        size="icon"
        color="secondary"
        icon={<Icon name="ic-ellipsis-16" color="iconPrimary" />}
        accessibilityLabel={t('accessibility.more')}
      />
    </PopupMenu>
  );
}
