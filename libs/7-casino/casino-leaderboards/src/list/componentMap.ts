/*
 * Holds the parts that lists and carousels are built from, so that shared code can draw them
 * without importing an edition. The features write their components into the map when they start,
 * and users look them up at render time.
 */
import type { ViewAllButtonProps } from '@varantis/casino-ui/promoCarousel';
import type { PromoColumnList } from '@varantis/casino-promos/list';
import type { ComponentProps, ComponentType } from 'react';

import type { BoardInfo } from '../api/records';

/**
 * The number of columns is left to the component that gets registered.
 */
export type ColumnListProps<Item> = Omit<ComponentProps<typeof PromoColumnList<Item>>, 'numColumns'>;

export interface CardProps {
  board: BoardInfo;
  isAuthenticated: boolean;
}

interface ComponentMap {
  Root: ComponentType;
  Card: ComponentType<CardProps>;
  Banner: ComponentType<CardProps & { isCarousel?: boolean }>;
  TierModal: ComponentType;
  HistoryToggle: ComponentType;
  EmptyState: ComponentType<{ message?: string }>;
  HowToPlay: ComponentType;
  /**
   * Written as a generic function because ComponentType can't pass on the type of the items.
   */
  ColumnList: <Item>(props: ColumnListProps<Item>) => React.ReactNode;
  ViewAllButton: ComponentType<ViewAllButtonProps>;
}

/**
 * Until a feature has registered a part, it draws nothing instead of failing.
 */
const Nothing = () => null;

/** The parts of every list and carousel. The features that start put them in, by edition. */
export const ListComponentMap: ComponentMap = {
  Root: Nothing,
  Card: Nothing,
  Banner: Nothing,
  TierModal: Nothing,
  HistoryToggle: Nothing,
  EmptyState: Nothing,
  HowToPlay: Nothing,
  ColumnList: Nothing,
  ViewAllButton: Nothing,
};
