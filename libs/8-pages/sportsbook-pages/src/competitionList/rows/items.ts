import type { EventHeaderProps, MarketGroupProps, ViewEvent } from '@varantis/sportsbook-shared/markets';
import type { EventDetailsData } from '@varantis/ui/sbk/EventDetails';
import type {
  CardMarket,
  FilterItem,
  MarketLabelEntry,
  PreparedTemplateHeader,
  SelectionRecord,
  StaticMarketRowProps,
} from '@varantis/ui/sbk/MarketData';
import type { MarketHeaderProps } from '@varantis/ui/sbk/MarketHeader';

/** Without one, an item is a middle slice of its card. */
type CardStyle = 'first' | 'last' | 'only';

export interface ListItem {
  type: string;
  /** Unique in the list, and the same after a refetch. */
  key: string;
  cardStyle?: CardStyle;
  /** The first and the last item of an event that shares its card with others. */
  startsEvent?: boolean;
  endsEvent?: boolean;
}

export interface CompetitionRef {
  /** A competition may have several cards. */
  cardId: string;
  competitionId: string;
  competitionName: string;
  sportId: string;
}

interface MarketScope {
  sport?: string;
  league?: string;
  competitionType?: string;
}

interface OfGroup {
  marketGroup: MarketGroupProps;
  event: ViewEvent;
}

/** `marketIndex` counts in the whole group, whatever its filter. */
type OfMarket = OfGroup & { marketIndex: number };

interface ItemFields {
  'competition-header': { props: CompetitionRef & { isOpen: boolean } };
  'view-all': { props: CompetitionRef };
  'event-header': { props: EventHeaderProps & { disablePagination: true; disableSkeleton: true }; event: ViewEvent };
  'event-footer': { props: EventDetailsData & { hasSGP: boolean }; event: ViewEvent };
  'market-template': OfGroup & { templateType: string };
  'template-header': {
    props: { groupKey: string; header: PreparedTemplateHeader; isOpen: boolean };
    marketGroup: MarketGroupProps;
  };
  'view-toggle': { props: { groupKey: string; selectionMode: 'grid' | 'list' } };
  'filter-nav': { props: { groupKey: string; preparedFilters: FilterItem[]; activeFilter: string } };
  'market-header': { props: MarketHeaderProps };
  'market-row': OfMarket & { props: StaticMarketRowProps & { hasLabelsAbove: boolean } };
  'market-row-scrollable': OfMarket & {
    props: StaticMarketRowProps & {
      initialScrolledSelectionIndex?: number;
      forceScrollableNav?: boolean;
      scrollableAutoCenterSelected?: boolean;
    };
  };
  'selection-labels': { props: { labels: MarketLabelEntry[]; colSpan: number } };
  'selection-row': OfMarket & { props: { selections: SelectionRecord[]; columns: number; filterGroup: string } };
  'grid-row': OfGroup & {
    props: MarketScope & { markets: CardMarket[]; gridColumns: number; marketTemplateTitle?: string };
  };
  /** A `remainingCount` of -1 offers to show less. */
  'show-more': { props: { groupKey: string; remainingCount: number } };
}

export type ItemOf<Type extends keyof ItemFields> = {
  [Each in Type]: ListItem & { type: Each; routeEventToCompetition?: true } & ItemFields[Each];
}[Type];

/** One visual slice of the row-level list. */
export type CompetitionListItem = ItemOf<keyof ItemFields>;
