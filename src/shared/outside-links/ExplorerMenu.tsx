import { Icon } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { PopupMenuItem } from '@/legacy-uikit/popups/PopupMenu';
import { openDAppBrowser } from '@/navigation/routes/open';
import { MoreMenu } from '../components/MoreMenu';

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
  return <MoreMenu items={[item]} width={180} />;
}
