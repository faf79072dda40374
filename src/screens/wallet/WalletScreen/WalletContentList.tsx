/*
 * Renders the wallet's cells in a recycled list, with the header scrolling along and
 * pull-to-refresh on top. A cell is either a widget that brings its own component or a token drawn
 * by `TokenRow`; the presence of the `RenderComponent` key tells them apart.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { List, RefreshControl, Screen } from '@verdane/uikit';
import { memo, type ReactElement, useEffect, useRef } from 'react';
import type { CellItem } from '@/shared/wallet-content/cell-item';
import { TokenRow } from './TokenRow';

interface WalletContentListProps {
  walletContent: CellItem[];
  ListHeaderComponent: ReactElement;
  handleRefresh(): void;
  isRefreshing: boolean;
  /**
   * The refresh spinner shows only while the screen is focused, even if a reload goes on behind
   * it.
   */
  isFocused: boolean;
  identifier: string;
}

/**
 * Memoised by the identity of `cell`, so a changed cell has to be a new object to be drawn again.
 * `isFirst` and `isLast` come with the cell, which is how separate rows can look like one card.
 */
const Row = memo(function Row({ cell }: { cell: CellItem }) {
  return (
    <List.ItemContainer isFirst={cell.isFirst} isLast={cell.isLast}>
      {'RenderComponent' in cell ? <cell.RenderComponent {...cell.passProps} /> : <TokenRow cell={cell} />}
    </List.ItemContainer>
  );
});

/**
 * Defined outside the component so that the list gets the same functions on every render.
 */
const renderItem = ({ item }: { item: CellItem }) => <Row cell={item} />;
const getKey = ({ key }: CellItem) => key;
/**
 * FlashList reuses views among items of one type. The test must match the one in `Row`, or a
 * widget's view could be recycled for a token.
 */
const getItemType = (cell: CellItem) => ('RenderComponent' in cell ? 'widget' : 'token');

/** The wallet's assets as one card, under the screen's header. */
export const WalletContentList = memo(function WalletContentList(props: WalletContentListProps) {
  const { walletContent, ListHeaderComponent, handleRefresh, isRefreshing, isFocused, identifier } = props;
  const list = useRef<FlashListRef<CellItem>>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another wallet starts at the top
  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [identifier]);

  return (
    <Screen.FlashList
      ref={list}
      data={walletContent}
      renderItem={renderItem}
      keyExtractor={getKey}
      getItemType={getItemType}
      ListHeaderComponent={ListHeaderComponent}
      refreshControl={<RefreshControl refreshing={isRefreshing && isFocused} onRefresh={handleRefresh} />}
    />
  );
});
