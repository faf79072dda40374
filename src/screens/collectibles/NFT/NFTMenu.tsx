/*
 * Builds the rows of the item's menu. Hiding and reporting only pass a status to `onVerdict`, and
 * the caller records it; the explorer row acts by itself.
 */
import { Icon, type IconNames } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { PopupMenuItem } from '@/legacy-uikit/popups/PopupMenu';
import { openDAppBrowser } from '@/navigation/routes/open';
import type { OldNftItem } from '@/shared/collectibles/OldNftItem';
import { MoreMenu } from '@/shared/components/MoreMenu';
import { getAccountUrl } from '@/shared/outside-links/getAccountUrl';
import { TrustType } from '@/wallet/indexer/words';
import { TokenApprovalStatus } from '@/wallet/managers/TokenApprovalManager';
import { getKind } from './verdict';

interface NFTMenuProps {
  item: OldNftItem;
  isTestnet: boolean;
  onVerdict(status: TokenApprovalStatus): void;
}

/**
 * The icon's name doubles as the React key, so two rows of one menu can't share an icon.
 */
const createRow = (text: string, icon: IconNames, onPress: () => void) => (
  <PopupMenuItem
    key={icon}
    shouldCloseMenu
    waitForAnimationEnd
    text={text}
    icon={<Icon name={icon} color="accentBlue" />}
    onPress={onPress}
  />
);

export function NFTMenu({ item, isTestnet, onVerdict }: NFTMenuProps) {
  const { Declined, Spam } = TokenApprovalStatus;
  // For a whitelisted item the second entry is `false` instead of a row. The first row's text
  // follows `getKind`, because the verdict falls on the whole collection where there is one.
  const rows = [
    createRow(t(`nft_actions.hide.${getKind(item)}`), 'ic-eye-disable-16', () => onVerdict(Declined)),
    item.trust !== TrustType.Whitelist &&
      createRow(t('nft_actions.hide_and_report'), 'ic-block-16', () => onVerdict(Spam)),
    createRow(t('nft_actions.view_on_explorer'), 'ic-globe-16', () =>
      openDAppBrowser(getAccountUrl(item.address, isTestnet)),
    ),
  ];
  return <MoreMenu items={rows} width={276} />;
}
