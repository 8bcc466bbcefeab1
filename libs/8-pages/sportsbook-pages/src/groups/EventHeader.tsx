/*
 * Draws what stands above an event's markets in one of two forms. When teams are wanted and the
 * event lists at least two, it is a box score that follows live data; otherwise it is a column of
 * name, competitors and details. The box score is a component of its own, so its live data and
 * stream hooks run only while that form is drawn. One optional press handler decides in both forms
 * whether anything can be pressed.
 */
import { buildBoxScore, isSportEligibleForLiveScores, useLiveEventData } from '@varantis/sportsbook-shared/liveScores';
import type { EventHeaderEvent, EventHeaderProps, ViewEventDetails } from '@varantis/sportsbook-shared/markets';
import { getCompetitorsFromEvent } from '@varantis/sportsbook-shared/teams';
import { useSync } from '@varantis/ui/Composer';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { BoxScore } from '@varantis/ui/sbk/BoxScore';
import { Competitor } from '@varantis/ui/sbk/Competitor';
import { EventDetails } from '@varantis/ui/sbk/EventDetails';
import { EventNameRow } from '@varantis/ui/sbk/MarketControls';
import { memo, useEffect, useState } from 'react';
import { View } from 'react-native';

import { useStreamAvailability } from '../streamAvailability/useStreamAvailability';

const LIVE_DATA_WAIT_MS = 2000;

/** Whether to show a loading state: while waiting, but for two seconds at most. */
function useLiveDataLoadingState(isWaiting: boolean): boolean {
  // This outlives a wait. If a second wait begins after an earlier one timed out, it is still true
  // on the first render, and the 0 ms timer below clears it so that the loading state can show
  // again.
  const [hasTimedOut, setHasTimedOut] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    const timers = [
      setTimeout(() => setHasTimedOut(false), 0),
      setTimeout(() => setHasTimedOut(true), LIVE_DATA_WAIT_MS),
    ];
    // Runs when the wait ends or the header unmounts. A record that arrives after 500 ms cancels
    // the timer due at 2000 ms, so the flag stays false.
    return () => timers.forEach(clearTimeout);
  }, [isWaiting]);
  // The end of the wait counts at once, without a state change: as soon as a record is there this
  // is false, whatever the timers did.
  return isWaiting && !hasTimedOut;
}

interface BoxScoreOptions {
  /** Home before away. */
  swapCompetitors?: boolean;
  /** Shows the teams at once, while their score is awaited. */
  disableSkeleton?: boolean;
  disablePagination?: boolean;
}

const EventHeaderBoxScoreComponent = memo(function EventHeaderBoxScoreComponent({
  eventHeaderEvent: event,
  swapCompetitors,
  disableSkeleton,
  disablePagination,
  onPress,
}: BoxScoreOptions & { eventHeaderEvent: EventHeaderEvent; onPress?: () => void }) {
  const record = useLiveEventData(event);
  // Waiting needs all three: the event has started, its sport can have live scores, and no record
  // has come. An event that has not started therefore never shows the loading state.
  const isLoading = useLiveDataLoadingState(event.started && isSportEligibleForLiveScores(event.sportId) && !record);
  const hasLiveStream = useStreamAvailability(event.metadata, event.id, event.sportId);
  const [first, second] = getCompetitorsFromEvent(event.name, event.sportId, event.teams, event.competitionType);
  // The swap comes before the filter, so the order holds when one side is missing: with the second
  // team unknown, either order leaves just the first.
  const competitors = (swapCompetitors ? [second, first] : [first, second]).filter((side) => !!side);
  return (
    <BoxScore
      {...buildBoxScore(event, competitors, record)}
      type="minimal"
      size="sm"
      hasLiveStream={hasLiveStream}
      isLoading={isLoading}
      disableSkeleton={disableSkeleton}
      disablePagination={disablePagination}
      onClick={onPress && (() => onPress())}
    />
  );
});

const EventHeaderCompetitorsComponent = memo(function EventHeaderCompetitorsComponent({
  eventDetails,
  swapCompetitors,
  showChevron,
}: {
  eventDetails: ViewEventDetails;
  swapCompetitors?: boolean;
  showChevron?: boolean;
}) {
  const live = useSync(eventDetails);
  // Each side falls back by itself. Where only the numbered fields are filled, competitor2 stands
  // first as the away side and competitor1 second as the home side, unless swapped.
  const [away, home] = [live.away ?? live.competitor2, live.home ?? live.competitor1];
  const sides = (swapCompetitors ? [home, away] : [away, home]).filter((side) => !!side);
  if (sides.length === 0) return null;
  return (
    <View className="flex-row items-center gap-xs">
      <View className="min-w-0 flex-1 gap-2xs">
        {sides.map((side, index) => (
          <Competitor
            key={`eh-competitor-${index}`}
            {...side}
            sport={eventDetails.sport}
            force="shortname"
            textSize="heading-md"
          />
        ))}
      </View>
      {showChevron && <Icon name="ui_chevron-right" color="fg-moderate" decorative />}
    </View>
  );
});

export interface EventHeaderViewProps extends Partial<EventHeaderProps>, BoxScoreOptions {
  /** Also shows a chevron. */
  onEventHeaderClick?: (details: Record<string, never>) => void;
}

/** What stands above an event's market groups: a box score of its two teams, or its name and details. */
export const EventHeader = memo(function EventHeader({
  eventDetails,
  eventHeaderEvent,
  showTeamsInEventHeader,
  isOddsBoost,
  onEventHeaderClick,
  ...boxScore
}: EventHeaderViewProps) {
  // Either prop alone is enough to go on; with neither there is nothing to draw.
  if (!eventDetails && !eventHeaderEvent) return null;
  // Stays undefined without a handler. The chevrons, the box score's click and the link around the
  // column all depend on that, so a function that does nothing would make the header look
  // pressable.
  const onPress = onEventHeaderClick && (() => onEventHeaderClick({}));
  // The double negation turns an empty name into false. An empty string left among a View's
  // children would be text outside a Text, which React Native does not accept.
  const name = !!eventDetails?.eventName && (
    <EventNameRow eventName={eventDetails.eventName} isOddsBoost={isOddsBoost} showChevron={!!onPress} />
  );

  // The name is left out of this form except for an odds boost, as the box score already names the
  // teams. The press goes to the box score itself, not to a link around everything.
  if (showTeamsInEventHeader && eventHeaderEvent && eventHeaderEvent.teams.length >= 2) {
    return (
      <View testID="event-header" className="gap-2xs">
        {isOddsBoost && name}
        <EventHeaderBoxScoreComponent eventHeaderEvent={eventHeaderEvent} onPress={onPress} {...boxScore} />
      </View>
    );
  }

  const column = (
    <View testID="event-header" className="gap-2xs">
      {name}
      {showTeamsInEventHeader && eventDetails && (
        <EventHeaderCompetitorsComponent
          eventDetails={eventDetails}
          swapCompetitors={boxScore.swapCompetitors}
          showChevron={!!onPress}
        />
      )}
      {eventDetails && <EventDetails {...eventDetails} noPad noMinHeight />}
    </View>
  );
  return onPress ? <Link onPress={onPress}>{column}</Link> : column;
});
