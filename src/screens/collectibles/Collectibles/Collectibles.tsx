/*
 * Shows the collectibles tab: a header with a button to the token management screen, opened at its
 * collectibles, above a grid of NFTs. The grid gets only the `enabled` items from
 * `useApprovedNfts`, so this screen does no filtering itself.
 */
import { Button, Icon, Screen } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { openManageTokens } from '@/navigation/routes/open';
import { useApprovedNfts } from '@/shared/collectibles/useApprovedNfts';
import { NFTGrid } from './NFTGrid';

export function Collectibles() {
  const { enabled } = useApprovedNfts();
  return (
    <Screen>
      <Screen.LargeHeader
        title={t('tab_collectibles')}
        rightContent={
          <Button
            size="icon"
            color="secondary"
            icon={<Icon name="ic-sliders-16" color="iconPrimary" />}
            accessibilityLabel={t('approval.manage_tokens')}
            onPress={() => openManageTokens('collectibles')}
          />
        }
      />
      <NFTGrid items={enabled} />
    </Screen>
  );
}
