/*
 * Puts a menu behind an action's ellipsis button: the explorer, and above it a spam item if
 * `canChangeSpamMark` allows one. The same `spam` state decides whether that item is there, what
 * it says and which way a press turns the mark, so text and effect agree.
 */
import { Button, Icon } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { PopupMenu, PopupMenuItem } from '@/legacy-uikit/popups/PopupMenu';
import { openDAppBrowser } from '@/navigation/routes/open';
import type { ActivityAction } from '@/wallet/activity/types';
import { config } from '@/wallet/config/config';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { canChangeSpamMark } from './spam-rules';
import { useSpamMark } from './useSpamMark';

const afterClosing = { shouldCloseMenu: true, waitForAnimationEnd: true };

export function ActionMenu({ action }: { action: ActivityAction }) {
  const wallet = useWallet();
  const spam = useSpamMark(action);
  // Leads to the whole event, not to the single action, as the address is built from `event_id`.
  // The wallet's network picks the explorer; without a wallet `isTestnet` is passed as undefined.
  const openExplorer = () =>
    openDAppBrowser(`${config.get('explorerUrl', wallet?.isTestnet)}/transaction/${action.event.event_id}`);

  return (
    <PopupMenu
      align="flex-start"
      width={220}
      items={[
        canChangeSpamMark(action, spam) && (
          <PopupMenuItem
            key="spam"
            text={t(spam.mark ? 'suspicious.buttons.not_spam' : 'suspicious.buttons.report')}
            icon={<Icon name="ic-block-16" color="accentBlue" />}
            onPress={spam.mark ? spam.markAsNotSpam : spam.report}
            {...afterClosing}
          />
        ),
        <PopupMenuItem
          key="explorer"
          text={t('nft_actions.view_on_explorer')}
          icon={<Icon name="ic-globe-16" color="accentBlue" />}
          onPress={openExplorer}
          {...afterClosing}
        />,
      ]}
    >
      <Button
        size="icon"
        color="secondary"
        icon={<Icon name="ic-ellipsis-16" />}
        accessibilityLabel={t('accessibility.more')}
      />
    </PopupMenu>
  );
}
