import { type ViewAllButtonProps, ViewAllPillButton } from '@varantis/casino-ui/promoCarousel';
import type { ComponentType } from 'react';

import { LegacyPromoHistoryCard } from '../cards/LegacyPromoHistoryCard';
import { PromoCardComponent } from '../cards/PromoCardComponent';
import type { Promo, PromoHistoryItem } from '../records';
import { ThreeColumnList } from './columnLists';
import { PromoCardSkeleton, PromoEmptyState, PromoHistoryToggle } from './pieces';

interface ComponentMap {
  /** The cards are tiles of one size, which reach out of their box. */
  hasTiles: boolean;
  Card: ComponentType<{ promo: Promo }>;
  HistoryCard: ComponentType<{ item: PromoHistoryItem }>;
  HistoryToggle: ComponentType;
  EmptyState: ComponentType;
  Skeleton: ComponentType;
  ColumnList: typeof ThreeColumnList;
  ViewAllButton: ComponentType<ViewAllButtonProps>;
}

/** The parts of every list and carousel. The features that start choose them by design and edition. */
export const ListComponentMap: ComponentMap = {
  hasTiles: false,
  Card: PromoCardComponent,
  HistoryCard: LegacyPromoHistoryCard,
  HistoryToggle: PromoHistoryToggle,
  EmptyState: PromoEmptyState,
  Skeleton: PromoCardSkeleton,
  ColumnList: ThreeColumnList,
  ViewAllButton: ViewAllPillButton,
};
