/*
 * Draws one row of the list, as its type demands: a section title, an item, the button that
 * unfolds a section, or a gap. Pressing an item opens its sheet, while the button at its side
 * changes its visibility at once. No state is kept here; the section that a row arrives with
 * decides which way that button works.
 */
import { List, ListItemContainer, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { Button } from '@/legacy-uikit/Button';
import { ListButton } from '@/legacy-uikit/ListButton';
import { useAreAmountsHidden } from '@/shared/privacy/AlwaysShowAmounts';
import { STARS } from '@/shared/privacy/useHideableFormatter';
import { openApproveTokenModal, setTokenVisible } from './ApproveToken';
import { ImageType } from './entries';
import { type CellRow, ContentType, type ManageTokensRow } from './rows';

export const ManageTokensItem = memo(function ManageTokensItem({ row }: { row: ManageTokensRow }) {
  // Each `ContentType` has its case, so there is no default. A new kind of row needs a case here
  // as well.
  switch (row.type) {
    case ContentType.Title:
      return (
        <View style={styles.title}>
          <Text role="heading" type="h3">
            {row.title}
          </Text>
        </View>
      );
    case ContentType.Cell:
      return <Cell {...row} />;
    case ContentType.ShowAllButton:
      return (
        <Button mode="secondary" size="medium_rounded" onPress={row.onPress} style={styles.showAll}>
          {t('approval.show_all')}
        </Button>
      );
    case ContentType.Spacer:
      return <Spacer y={8} />;
  }
});

function Cell({ title, subtitle, isAmount, token, section, isFirst, isLast }: CellRow) {
  // Spam gets a chevron in place of the quick button, so its status is changed through the sheet.
  const hasButton = section !== 'spam';
  // Also the visibility to set next: an item in 'disabled' shows 'add' and is written as visible,
  // one in 'enabled' shows 'remove' and is written as hidden.
  const isHidden = section === 'disabled';
  const areAmountsHidden = useAreAmountsHidden();
  // How many items a collection has is told all the same: its warning stands in the sheet.
  const warning = isAmount ? token.warning : undefined;

  // For the subtitle a warning goes before the stars, and the stars before the amount. The
  // button's layer covers the row's height, and `box-none` lets touches beside the button reach
  // the row beneath.
  return (
    <ListItemContainer isFirst={isFirst} isLast={isLast}>
      <List.Item
        gestureHandler
        title={title}
        subtitle={warning ?? (isAmount && areAmountsHidden ? STARS : subtitle)}
        subtitleStyle={warning && styles.warning}
        picture={token.image || undefined}
        pictureStyle={token.imageType === ImageType.SQUARE && styles.square}
        leftContent={hasButton && <View style={token.image ? styles.roomBeforePicture : styles.room} />}
        chevron={!hasButton}
        onPress={() => openApproveTokenModal(token)}
      />
      {/* Over the row, not in it: screen readers don't find a button inside a button. */}
      {hasButton && (
        <View style={styles.button} pointerEvents="box-none">
          <ListButton
            type={isHidden ? 'add' : 'remove'}
            accessibilityLabel={t(isHidden ? 'accessibility.show_item' : 'accessibility.hide_item', {
              name: title ?? '',
            })}
            onPress={() => setTokenVisible(token, isHidden)}
          />
        </View>
      )}
    </ListItemContainer>
  );
}

/**
 * `room` and `roomBeforePicture` keep the text and the picture clear of the absolutely placed
 * `button`, which takes no space itself. Change them together with its padding.
 */
const styles = Steezy.create(({ colors }) => ({
  warning: { color: colors.accentOrange },
  title: { paddingVertical: 14, paddingHorizontal: 16 },
  showAll: { alignSelf: 'center', marginVertical: 8 },
  square: { borderRadius: 8 },
  room: { width: 28 },
  roomBeforePicture: { width: 44 },
  button: { position: 'absolute', top: 0, bottom: 0, left: 0, justifyContent: 'center', paddingLeft: 16 },
}));
