/*
 * Draws the items of the list, one renderer for each content type, by handing prepared props to
 * the kit's components. Two things are added at this point because they come from hooks: what the
 * price buttons need, and the press that opens the event. Renderers that change a group's view
 * hold no state; they call the list context with the `groupKey`, and the new view comes back to
 * them as new item props. On a tournament's page the press is undefined, and the components below
 * adapt to that.
 */
import { usePricingEventStatus } from '@varantis/core-data-stream/sportsbook';
import type { MarketGroupProps, ViewEvent } from '@varantis/sportsbook-shared/markets';
import { useViewAllHandler, type ViewAllTarget } from '@varantis/sportsbook-shared/pageNavigation';
import { TemplateView, trackMarketExpanderClick, trackMarketTemplateClick } from '@varantis/sportsbook-shared/tracking';
import { useValue } from '@varantis/state';
import { CardHead } from '@varantis/ui/CardHead';
import { Link } from '@varantis/ui/Link';
import { EventDetails } from '@varantis/ui/sbk/EventDetails';
import { Market } from '@varantis/ui/sbk/Market';
import { FilterBar, ShowMoreButton, TemplateClickArea, ViewToggle } from '@varantis/ui/sbk/MarketControls';
import { LabelsRow, MarketHeader } from '@varantis/ui/sbk/MarketHeader';
import { MarketRow, SelectionRow } from '@varantis/ui/sbk/MarketRow';
import { MarketRowScrollable } from '@varantis/ui/sbk/MarketRowScrollable';
import type { ReactNode } from 'react';
import { BareView } from '@varantis/ui/Bare';

import {
  EventHeader,
  type EventHeaderViewProps,
  getEventTrackingProps,
  MarketGroupComponent,
  usePriceDisplayFormatter,
} from '../../groups';
import { isSelectedBuilder, useOnSelectionClicked } from '../../presses';
import { hasStreamMark, useStreamAvailability } from '../../streamAvailability';
import { useFlashCompetitionListContext } from '../listState';
import type { ItemOf } from './items';

// The list hands a mounted renderer one item after another, so none of them may keep anything of its item.

interface EventTarget {
  event: ViewEvent;
  routeEventToCompetition?: boolean;
}

type GroupTarget = EventTarget & { marketGroup: MarketGroupProps };

/** The press that leads to an event, or to the competition that it stands for. None on a tournament's page. */
export function useOpenEvent({ event, routeEventToCompetition }: EventTarget, override?: Partial<ViewAllTarget>) {
  // The handler is made even on a tournament's page and dropped at the end, since hooks have to
  // run in the same order on every render.
  const { isTournament } = useFlashCompetitionListContext();
  const { competitionId, competitionName, sportId: sport } = event;
  const open = useViewAllHandler({
    competitionId,
    competitionName,
    sport,
    event,
    routeEventToCompetition,
    ...override,
  });
  return isTournament ? undefined : open;
}

export function useTemplateClick(item: GroupTarget): (() => void) | undefined {
  const { pageTrackingDetails } = useFlashCompetitionListContext();
  const openEvent = useOpenEvent(item);
  // Passes the missing press on as undefined, so that no click is tracked where nothing opens.
  if (!openEvent) return undefined;
  return () => {
    const { sportsbook, marketTemplateProps } = item.marketGroup;
    // A missing type is reported as 'sixpack' and an empty one as 'standard'.
    const template = (marketTemplateProps.type ?? 'sixpack') || 'standard';
    trackMarketTemplateClick({ ...getEventTrackingProps(sportsbook, pageTrackingDetails), template });
    // Opens after tracking, so the click is reported before the page can change.
    openEvent();
  };
}

/** What a row's buttons need of the player and the page. Live prices reach them directly. */
export function useReactiveMarketButtonData({ marketGroup }: { marketGroup: MarketGroupProps }, view?: TemplateView) {
  const { pageTrackingDetails } = useFlashCompetitionListContext();
  // The view is reported just for templates that have two of them: a grid row passes GRID itself,
  // and other rows of such a template count as LIST.
  const listView = marketGroup.marketTemplateProps.supportsGridView ? TemplateView.LIST : undefined;
  const onSelectionClick = useOnSelectionClicked(marketGroup, pageTrackingDetails, view ?? listView);
  const { formatter: priceDisplayFormatter, oddsFormat } = usePriceDisplayFormatter();
  return { onSelectionClick, isSelectedBuilder, priceDisplayFormatter, oddsFormat };
}

/**
 * Makes the whole row a press area for the event. The buttons inside have their own press from
 * `useReactiveMarketButtonData`.
 */
function RowFrame({ item, className = '', children }: { item: GroupTarget; className?: string; children: ReactNode }) {
  return (
    <TemplateClickArea onPress={useTemplateClick(item)}>
      <BareView className={`px-sm ${className}`}>{children}</BareView>
    </TemplateClickArea>
  );
}

export function MarketRowRenderer({ item }: { item: ItemOf<'market-row'> }) {
  const wiring = useReactiveMarketButtonData(item);
  // A match that labels its own columns has no header to keep it off the item above.
  const hasOwnLabels = item.props.hasMultipleCompetitors && !item.props.hasLabelsAbove;
  return (
    <RowFrame item={item} className={hasOwnLabels ? 'pt-sm' : undefined}>
      <MarketRow {...item.props} marketButtonData={{ ...item.props.marketButtonData, ...wiring }} />
    </RowFrame>
  );
}

export function MarketRowScrollableRenderer({ item }: { item: ItemOf<'market-row-scrollable'> }) {
  const wiring = useReactiveMarketButtonData(item);
  return (
    <RowFrame item={item}>
      <MarketRowScrollable {...item.props} marketButtonData={{ ...item.props.marketButtonData, ...wiring }} />
    </RowFrame>
  );
}

export function SelectionRowRenderer({ item }: { item: ItemOf<'selection-row'> }) {
  const wiring = useReactiveMarketButtonData(item);
  return (
    <RowFrame item={item}>
      <SelectionRow {...item.props} {...wiring} />
    </RowFrame>
  );
}

export function GridRowRenderer({ item }: { item: Pick<ItemOf<'grid-row'>, 'props' | 'marketGroup'> }) {
  // What is left in `scope` is sport, league, competition type and template title, the same for
  // each card in the row.
  const { markets, gridColumns, ...scope } = item.props;
  // There is no `RowFrame` around the cards, so the space between them doesn't open the event.
  const wiring = useReactiveMarketButtonData(item, TemplateView.GRID);
  // Draws `gridColumns` cells even if the last row has fewer markets, so a lone card keeps its
  // width and doesn't stretch. With three columns and one market, the empty cells get the keys
  // "empty-0" and "empty-1".
  return (
    <BareView className="flex-row gap-xs px-sm py-0.5">
      {Array.from({ length: gridColumns }, (_, column) => {
        const market = markets[column];
        return (
          <BareView key={market?.id ?? `empty-${column - markets.length}`} className="min-w-0 flex-1">
            {market && <Market {...market} {...scope} {...wiring} fluid />}
          </BareView>
        );
      })}
    </BareView>
  );
}

/** The list's card is the frame of the templates in it. */
export const UNFRAMED = 'rounded-none border-0';

/**
 * The kit's component draws the whole group here, with its own controls, so it gets the raw group
 * and not prepared rows. The hooks called among the props run on every render, as they must.
 */
export function MarketTemplateRenderer({ item }: { item: ItemOf<'market-template'> }) {
  const { pageTrackingDetails } = useFlashCompetitionListContext();
  const { metadata, id, sportId } = item.event;
  return (
    <MarketGroupComponent
      marketGroupProps={item.marketGroup}
      className={UNFRAMED}
      onTemplateClick={useOpenEvent(item)}
      pageTrackingDetails={pageTrackingDetails}
      hasLivestream={useStreamAvailability(metadata, id, sportId ?? '')}
      enableInternalSkeleton={false}
    />
  );
}

export function ListEventHeader(props: EventHeaderViewProps) {
  return (
    <BareView className="px-sm pt-sm">
      <EventHeader {...props} />
    </BareView>
  );
}

export function EventHeaderRenderer({ item }: { item: ItemOf<'event-header'> }) {
  // A header without teams, such as that of a league's futures, leads to the competition.
  const open = useOpenEvent(item, { event: item.props.eventHeaderEvent });
  return <ListEventHeader {...item.props} onEventHeaderClick={open} />;
}

interface EventFooterProps {
  item: Pick<ItemOf<'event-footer'>, 'props'> & EventTarget;
}

function EventFooter({ item, hasLivestream }: EventFooterProps & { hasLivestream: boolean }) {
  const { id, startTime, started } = item.event;
  // The streamed status comes first, then the event's own `started`, and an event with neither
  // counts as not live. A streamed false is kept, as `??` skips just null and undefined.
  const isLive = useValue(usePricingEventStatus({ id, startTime, started }).started) ?? started ?? false;
  const open = useOpenEvent(item);
  const details = <EventDetails {...item.props} hasLivestream={hasLivestream} isLive={isLive} />;
  // Without a press the footer is a plain view, so no link is announced that leads nowhere. Both
  // forms have the same minimum height.
  return open ? (
    <Link className="vui-focus-inset min-h-9 px-sm" onPress={open}>
      {details}
    </Link>
  ) : (
    <BareView className="min-h-9 justify-center px-sm">{details}</BareView>
  );
}

/**
 * A component of its own because a hook can't be called conditionally: choosing between two
 * components is what lets `EventFooterRenderer` skip the stream lookup.
 */
function StreamedEventFooter({ item }: EventFooterProps) {
  const { id, metadata, sportId } = item.event;
  return <EventFooter item={item} hasLivestream={useStreamAvailability(metadata, id, sportId ?? '')} />;
}

/** Also the way to the event for keyboards and screen readers, which can't press a row. */
export function EventFooterRenderer({ item }: EventFooterProps) {
  // Two queries a row would be half the cost of a footer, and few events have a stream.
  return hasStreamMark(item.event.metadata) ? (
    <StreamedEventFooter item={item} />
  ) : (
    <EventFooter item={item} hasLivestream={false} />
  );
}

export function TemplateHeaderRenderer({ item }: { item: ItemOf<'template-header'> }) {
  const { pageTrackingDetails, toggleGroupOpen } = useFlashCompetitionListContext();
  const { groupKey, header, isOpen } = item.props;
  const toggle = () => {
    const { sportsbook, marketDisplayGroupDisplayName, marketTemplateProps } = item.marketGroup;
    trackMarketExpanderClick({
      ...getEventTrackingProps(sportsbook, pageTrackingDetails),
      action: isOpen ? 'collapse' : 'expand',
      market_display_group_name: marketDisplayGroupDisplayName,
      template: marketTemplateProps.type || 'standard',
    });
    toggleGroupOpen(groupKey);
  };
  return (
    <BareView className="px-sm">
      <CardHead
        title={header.title}
        description={header.description}
        details={header.headerDetails}
        leadingIcon={header.leadingIcon}
        paddingClasses={header.paddingClasses}
        collapsible={header.collapsible}
        isOpen={isOpen}
        onClick={header.collapsible ? toggle : undefined}
      />
    </BareView>
  );
}

export function MarketHeaderRenderer(props: ItemOf<'market-header'>['props']) {
  return (
    <BareView className="px-sm pt-xs">
      <MarketHeader {...props} noBorder />
    </BareView>
  );
}

export function SelectionLabelsRenderer(props: ItemOf<'selection-labels'>['props']) {
  return (
    <BareView className="px-sm pt-xs">
      <LabelsRow {...props} />
    </BareView>
  );
}

export function FilterNavRenderer({ groupKey, preparedFilters, activeFilter }: ItemOf<'filter-nav'>['props']) {
  const { setFilter } = useFlashCompetitionListContext();
  return (
    <BareView className="px-sm py-2xs">
      <FilterBar
        // The bar scrolls, and another group's must not open where this one was left.
        key={groupKey}
        filters={preparedFilters}
        activeId={preparedFilters.find(({ value }) => value === activeFilter)?.id ?? 0}
        onChange={({ value }) => setFilter(groupKey, value)}
      />
    </BareView>
  );
}

export function ViewToggleRenderer({ groupKey, selectionMode }: ItemOf<'view-toggle'>['props']) {
  const { toggleGridMode } = useFlashCompetitionListContext();
  return (
    <BareView className="px-sm pt-xs">
      <ViewToggle
        selectionMode={selectionMode}
        onChange={(mode) => mode !== selectionMode && toggleGridMode(groupKey)}
      />
    </BareView>
  );
}

export function ShowMoreRenderer({ groupKey, remainingCount }: ItemOf<'show-more'>['props']) {
  const { expandGroup, collapseGroup } = useFlashCompetitionListContext();
  // The sign carries the state: `foldEntries` sends -1 for an expanded group, and otherwise the
  // number of entries still hidden.
  const toggle = remainingCount < 0 ? collapseGroup : expandGroup;
  return <ShowMoreButton remainingCount={remainingCount} onPress={() => toggle(groupKey)} />;
}
