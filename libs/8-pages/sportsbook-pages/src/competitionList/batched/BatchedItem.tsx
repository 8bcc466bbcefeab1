/*
 * Draws one item of the batched list according to its type: a run of markets, a streaming group or
 * an event header, with the remaining types passed on to the row renderer. The item itself says
 * where its card and event begin and end, so neighbouring items can join into one card.
 */
import { ODDS_TYPE } from '@varantis/sportsbook-shared/api';
import type { PriceDisplayFormatter } from '@varantis/ui/sbk/MarketButton';
import { MarketBatch, MarketTemplate } from '@varantis/ui/sbk/MarketTemplate';
import { useVUITheme } from '@varantis/ui/theme';
import { generateSimpleOddsFromPrice } from '@varantis/ui/sbk/Odds';

import { useStreamingMarketGroup } from '../../groups';
import { isSelectedBuilder, useOnSelectionClicked } from '../../presses';
import { CardSlice } from '../cards';
import { useFlashCompetitionListContext } from '../listState';
import { ListEventHeader, useOpenEvent, useReactiveMarketButtonData, useTemplateClick } from '../rows/renderers';
import { RowItem } from '../rows/RowItem';
import type { BatchedListItem, MarketBatchItem, StreamingGroupItem } from './flatten';

function MarketBatchRenderer({ item }: { item: MarketBatchItem }) {
  const { marketGroup, eventMeta, markets, startIndex, renderHeader } = item;
  // Spread after the group's own props below, so the wiring wins where both name the same one.
  const wiring = useReactiveMarketButtonData(item);
  const onTemplateClick = useTemplateClick({ ...eventMeta, marketGroup });
  // The list folds and filters the group; a batch that did so too would hide its rows.
  const template = { ...marketGroup.marketTemplateProps, ...wiring, onTemplateClick, supportsGridView: false };
  return <MarketBatch marketTemplateProps={template} {...{ markets, startIndex, renderHeader }} />;
}

/**
 * Streaming prices are in American odds whatever the group says, since this is passed after its
 * props. Defined out here, it keeps its identity between renders.
 */
const americanOdds: PriceDisplayFormatter = (price) => generateSimpleOddsFromPrice(price, ODDS_TYPE.AMERICAN);

/**
 * The template and the selection handler both use the group that the streaming hook returns, not
 * the item's own copy. A press on the template and one on the event header lead to the same place,
 * and the theme's mode applies only where the group sets none.
 */
function StreamingRenderer({ item }: { item: StreamingGroupItem }) {
  const { pageTrackingDetails } = useFlashCompetitionListContext();
  const group = useStreamingMarketGroup(item.marketGroup);
  const openEvent = useOpenEvent(item.eventMeta);
  const { mode } = useVUITheme();
  return (
    <MarketTemplate
      {...group.marketTemplateProps}
      className="px-sm"
      showBorder={false}
      borderWidth={0}
      priceDisplayFormatter={americanOdds}
      isSelectedBuilder={isSelectedBuilder}
      onSelectionClick={useOnSelectionClicked(group, pageTrackingDetails)}
      onTemplateClick={openEvent}
      onEventHeaderClick={openEvent}
      mode={group.marketTemplateProps.mode ?? mode}
      animation
    />
  );
}

function EventHeaderRenderer({ item }: { item: Extract<BatchedListItem, { type: 'event-header' }> }) {
  const openEvent = useOpenEvent(item.eventMeta);
  return (
    <ListEventHeader {...item.eventHeaderProps} disablePagination disableSkeleton onEventHeaderClick={openEvent} />
  );
}

/** Sliders and the like keep state of their own, which must not pass to another group. */
const RECYCLED_TYPES: ReadonlySet<string> = new Set([
  'sixpack',
  'standard',
  'markettabs',
  'selectiontabs',
  'rowgrouped',
]);

export function BatchedItem({ item }: { item: BatchedListItem }) {
  switch (item.type) {
    case 'market-batch':
      // A "sixpack" batch gets no key, so a reused view just takes the new props; a type outside
      // the set is keyed by its item and mounts afresh. The bottom inset also covers a batch that
      // closes the card without being marked as the end of its event.
      return (
        <CardSlice
          cardStyle={item.cardStyle}
          startsEvent={item.startsEvent}
          insetBottom={item.endsEvent || item.cardStyle === 'last'}
          endsEvent={item.endsEvent}
        >
          <MarketBatchRenderer key={RECYCLED_TYPES.has(item.templateType) ? undefined : item.key} item={item} />
        </CardSlice>
      );
    // Always keyed, so a reused view never carries one group's streaming state over to the next.
    case 'streaming-group':
      return (
        <CardSlice cardStyle={item.cardStyle} startsEvent={item.startsEvent}>
          <StreamingRenderer key={item.key} item={item} />
        </CardSlice>
      );
    // No key is needed for reuse here: the header is drawn from the item's props, and its press
    // handler is made from the item's event.
    case 'event-header':
      return (
        <CardSlice cardStyle={item.cardStyle} startsEvent={item.startsEvent}>
          <EventHeaderRenderer item={item} />
        </CardSlice>
      );
    // A type added to the batched list ends up here until it has a case of its own, so RowItem
    // must be able to draw it.
    default:
      return <RowItem item={item} />;
  }
}
