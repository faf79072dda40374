import { Button, Icon } from '@verdane/uikit';
import type { ComponentProps } from 'react';
import { t } from '@/i18n/translator';
import { PopupMenu } from '@/legacy-uikit/popups/PopupMenu';

/** A header's round button that opens a menu. */
export const MoreMenu = (props: Pick<ComponentProps<typeof PopupMenu>, 'items' | 'width'>) => (
  <PopupMenu {...props}>
    <Button
      size="icon"
      color="secondary"
      icon={<Icon name="ic-ellipsis-16" color="iconPrimary" />}
      accessibilityLabel={t('accessibility.more')}
    />
  </PopupMenu>
);
