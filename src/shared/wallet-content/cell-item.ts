import type { StyleProp } from '@verdane/uikit';
import type { ComponentType } from 'react';
import type { StakingWidgetStatusProps } from '@/shared/staking/StakingWidgetStatus';
import type { PrintedAmount } from '@/utils/amounts/amount';
import type { FiatRate } from './fiat-rate';

interface Cell {
  key: string;
  /** Higher first. Within one priority, rows are sorted by worth. */
  renderPriority: number;
  fiatRate?: FiatRate;
  /** Set by the receiver, after sorting. */
  isFirst?: boolean;
  isLast?: boolean;
}

export interface TokenCellItem extends Cell {
  title: string;
  tag?: string;
  /** Takes the place of the rate line. */
  subtitle?: string;
  subtitleStyle?: StyleProp;
  /** Absent until the balance has been loaded. */
  value?: PrintedAmount;
  picture?: string;
  tonIcon?: boolean;
  onPress(): void;
}

/** A row that draws itself. */
export interface WidgetCellItem extends Cell {
  RenderComponent: ComponentType<StakingWidgetStatusProps>;
  passProps: StakingWidgetStatusProps;
}

/** One row of the asset list, with its texts ready to draw. */
export type CellItem = TokenCellItem | WidgetCellItem;
