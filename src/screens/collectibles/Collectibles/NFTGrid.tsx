/*
 * Lays collectibles out in three columns of cells with a fixed shape. The grid works out the cell
 * size from the window and reads the approval verdicts once for all its cards. Header and safe
 * area settings pass straight through to the list.
 */
import { Screen, Steezy, View } from '@verdane/uikit';
import type { ComponentProps } from 'react';
import { useWindowDimensions } from 'react-native';
import type { OldNftItem } from '@/shared/collectibles/OldNftItem';
import { useTokenApproval } from '@/wallet/hooks/wallet-state';
import { NFTCardItem } from './NFTCardItem';

const COLUMNS = 3;
const HEIGHT_RATIO = 166 / 114;

interface NFTGridProps
  extends Pick<ComponentProps<typeof Screen.FlashList>, 'ListHeaderComponent' | 'safeArea'> {
  items: OldNftItem[];
}

export function NFTGrid({ items, ...list }: NFTGridProps) {
  const approvalStatuses = useTokenApproval(({ tokens }) => tokens);
  // The 48 is the 12 of padding on both sides plus 4 on each side of three cells: 24 + 24. A
  // window 390 wide gives cells of (390 - 48) / 3 = 114, and so a height of 166.
  const width = (useWindowDimensions().width - 48) / COLUMNS;

  return (
    <Screen.FlashList
      {...list}
      data={items}
      extraData={[approvalStatuses, width]}
      numColumns={COLUMNS}
      keyExtractor={({ internalId }) => internalId}
      contentContainerStyle={styles.content}
      renderItem={({ item }) => (
        <View style={[styles.cell, { height: width * HEIGHT_RATIO }]}>
          <NFTCardItem item={item} approvalStatuses={approvalStatuses} />
        </View>
      )}
    />
  );
}

const styles = Steezy.create({
  // Half of each gap belongs to the cells.
  content: { paddingHorizontal: 12 },
  cell: { marginHorizontal: 4, marginBottom: 8 },
});
