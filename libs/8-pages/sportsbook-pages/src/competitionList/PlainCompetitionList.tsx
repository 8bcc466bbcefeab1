/*
 * Draws competitions as ordinary nested views inside the page's frame, with no reuse of views. A
 * competition becomes either bare event cards or a header that is followed, while its id is among
 * the open ids, by its events and a closing slice. Which ones are open arrives as a prop, while
 * the tracking details come from the list's context.
 */
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import type { ViewCompetition, ViewEvent } from '@varantis/sportsbook-shared/markets';
import { View } from 'react-native';

import { MarketGroupList } from '../groups';
import { useStreamAvailability } from '../streamAvailability';
import { CardSlice, CompetitionHeader, CompetitionViewAll } from './cards';
import { type ListContentProps, PageFrame } from './ListFrame';
import { useFlashCompetitionListContext } from './listState';
import { toCompetitionRef } from './rows/flatten';
import { ListEventHeader, UNFRAMED, useOpenEvent } from './rows/renderers';

interface EventItemProps {
  event: ViewEvent;
  hasCardStructure?: boolean;
  routeEventToCompetition?: boolean;
}

/**
 * With the card structure the slice is a card of its own; otherwise it only marks the start of an
 * event within the competition's card.
 */
function EventItem({ event, hasCardStructure, routeEventToCompetition }: EventItemProps) {
  const { pageTrackingDetails } = useFlashCompetitionListContext();
  const openEvent = useOpenEvent({ event, routeEventToCompetition });
  const hasLivestream = useStreamAvailability(event.metadata, event.id, event.sportId ?? '');
  // This has to stay below the hooks, which must run in the same order on every render. An event
  // whose display is undefined is hidden too.
  if (event.display !== true) return null;
  return (
    <CardSlice cardStyle={hasCardStructure ? 'only' : undefined} startsEvent={!hasCardStructure}>
      {event.eventHeaderProps && <ListEventHeader {...event.eventHeaderProps} onEventHeaderClick={openEvent} />}
      <MarketGroupList
        marketGroups={event.keyMarketGroups ?? []}
        isLoading={false}
        marketGroupClassName={UNFRAMED}
        onTemplateClick={openEvent}
        pageTrackingDetails={pageTrackingDetails}
        hasLivestream={hasLivestream}
        enableInternalSkeleton={false}
      />
    </CardSlice>
  );
}

interface CompetitionSectionProps {
  competition: ViewCompetition;
  hasEventLevelCardStructure: boolean;
  isOpen: boolean;
}

function CompetitionSection({ competition, hasEventLevelCardStructure, isOpen }: CompetitionSectionProps) {
  // Each event has its own boundary, so one that fails to draw leaves a gap and not an empty page.
  // These are only elements: in a closed competition they are never returned, so no EventItem
  // runs.
  const events = competition.events.map((event) => (
    <ComponentErrorBoundary key={event.id} context="competition list event" resetKey={event} fallback={null}>
      <EventItem
        event={event}
        hasCardStructure={hasEventLevelCardStructure}
        routeEventToCompetition={Boolean(competition.displayAsEvent)}
      />
    </ComponentErrorBoundary>
  ));
  // Open or closed doesn't matter here, as there is no header to open the competition with.
  if (hasEventLevelCardStructure) return events;
  const ref = toCompetitionRef(competition);
  return (
    <>
      <CompetitionHeader {...ref} isOpen={isOpen} />
      {isOpen && events}
      {isOpen && (
        <CardSlice cardStyle="last">
          <CompetitionViewAll {...ref} />
        </CardSlice>
      )}
    </>
  );
}

/** Draws every event of the open competitions at once. */
export function PlainCompetitionList({ competitions, openIds, hasCardStructure, frame }: ListContentProps) {
  // The tab is part of the key, so a competition listed under two tabs mounts afresh on a switch:
  // id 7 goes from "a-x-7" to "b-x-7". The frame leaves these children out when it has a
  // placeholder.
  return (
    <PageFrame {...frame}>
      {competitions.map((competition) => (
        <View key={`${frame.tabKey}-${competition.id}`} testID={frame.contentTestID}>
          <CompetitionSection
            competition={competition}
            hasEventLevelCardStructure={hasCardStructure}
            isOpen={openIds.has(competition.id)}
          />
        </View>
      ))}
    </PageFrame>
  );
}
