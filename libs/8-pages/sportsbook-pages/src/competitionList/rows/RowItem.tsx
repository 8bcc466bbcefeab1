/*
 * Draws one item of the flat list. A competition header is returned as it is; the other items go
 * through `contentOf`, which picks a renderer by `type`, and are wrapped in a card slice that gets
 * the item's place in its card and its event. The type that `contentOf` accepts leaves the header
 * out, so the early return in `RowItem` has to come first. A new item type needs a case in the
 * switch and, if it spaces its own bottom, an entry in the set.
 */
import { CardSlice, CompetitionHeader, CompetitionViewAll } from '../cards';
import type { CompetitionListItem } from './items';
import {
  EventFooterRenderer,
  EventHeaderRenderer,
  FilterNavRenderer,
  GridRowRenderer,
  MarketHeaderRenderer,
  MarketRowRenderer,
  MarketRowScrollableRenderer,
  MarketTemplateRenderer,
  SelectionLabelsRenderer,
  SelectionRowRenderer,
  ShowMoreRenderer,
  TemplateHeaderRenderer,
  ViewToggleRenderer,
} from './renderers';

/**
 * There is no default: an item type without a case would give undefined and leave its slice
 * without content.
 */
function contentOf(item: Exclude<CompetitionListItem, { type: 'competition-header' }>) {
  switch (item.type) {
    case 'view-all':
      return <CompetitionViewAll {...item.props} />;
    case 'event-header':
      return <EventHeaderRenderer item={item} />;
    case 'event-footer':
      return <EventFooterRenderer item={item} />;
    case 'market-template':
      // A template keeps its own filter and open state, which must not pass to another group.
      return <MarketTemplateRenderer key={item.key} item={item} />;
    case 'template-header':
      return <TemplateHeaderRenderer item={item} />;
    case 'view-toggle':
      return <ViewToggleRenderer {...item.props} />;
    case 'filter-nav':
      return <FilterNavRenderer {...item.props} />;
    case 'market-header':
      return <MarketHeaderRenderer {...item.props} />;
    case 'market-row':
      return <MarketRowRenderer item={item} />;
    case 'market-row-scrollable':
      return <MarketRowScrollableRenderer item={item} />;
    case 'selection-labels':
      return <SelectionLabelsRenderer {...item.props} />;
    case 'selection-row':
      return <SelectionRowRenderer item={item} />;
    case 'grid-row':
      return <GridRowRenderer item={item} />;
    case 'show-more':
      return <ShowMoreRenderer {...item.props} />;
  }
}

/**
 * The slice's bottom inset is switched off for these types and stays on for the rest, such as
 * 'market-row'.
 */
const OWN_BOTTOM_SPACING: ReadonlySet<string> = new Set([
  'event-footer',
  'show-more',
  'view-all',
  'template-header',
  'market-template',
]);

export function RowItem({ item }: { item: CompetitionListItem }) {
  if (item.type === 'competition-header') return <CompetitionHeader {...item.props} />;
  return (
    <CardSlice
      cardStyle={item.cardStyle}
      startsEvent={item.startsEvent}
      endsEvent={item.endsEvent}
      insetBottom={!OWN_BOTTOM_SPACING.has(item.type)}
    >
      {contentOf(item)}
    </CardSlice>
  );
}
