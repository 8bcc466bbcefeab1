/*
 * Draws the head of the event page and its main tab bar, both inside a container coloured by the
 * two teams. `teamColorProps` picks the colour fields out of an event, so the header and the tab
 * bar get the same ones although they are drawn apart. The header shows a skeleton until there is
 * an event, then search, title or score, and live media. Swipes on the box score are reported to
 * tracking from here.
 */
import { removePipes, type EventSummary } from '@varantis/sportsbook-shared/api';
import { getTeamsFromEvent } from '@varantis/sportsbook-shared/teams';
import { trackScoreboardSwipeClick } from '@varantis/sportsbook-shared/tracking';
import { Skeleton } from '@varantis/ui/Skeleton';
import { Heading } from '@varantis/ui/Typography';
import { memo, type ComponentProps } from 'react';

import { TeamColorContainerEvent } from '../teamColors';
import { PagePrimaryNav } from '../pageNav';
import { EventDetailBoxScore } from '../scoreboard';
import { SearchTrigger } from '../searchTrigger';
import { LiveMediaSection } from '../streams';

/** What the team-colour containers need to know of an event. */
export const teamColorProps = (event: EventSummary | undefined) => ({
  eventName: event?.name,
  sportId: event?.sportId,
  eventDisplayTeam1: event?.eventDisplay?.teams?.[0],
  eventDisplayTeam2: event?.eventDisplay?.teams?.[1],
  competitionType: event?.competitionType,
});

/** The top of the event page, on the teams' colours. */
export const EventDetailHeader = memo(function EventDetailHeader({
  event,
  isLoading,
}: {
  event: EventSummary | undefined;
  isLoading: boolean;
}) {
  // A missing event also gives the skeleton when `isLoading` is false, so the code below can rely
  // on `event`. The colour container gets no props here, as there are no teams to take colours
  // from yet.
  if (isLoading || !event) {
    return (
      <TeamColorContainerEvent>
        <Skeleton width="100%" height={250} rounded="none" />
      </TeamColorContainerEvent>
    );
  }

  // Defined after the early return, where `event` is known to exist. The box score passes the
  // names of the view left and the view reached.
  const onSwipe = (from: string, to: string) =>
    trackScoreboardSwipeClick({
      event_name: event.name,
      event_id: event.id,
      competition_name: event.competitionName,
      sport_name: event.sportId,
      from_view: from,
      to_view: to,
    });

  return (
    <TeamColorContainerEvent {...teamColorProps(event)}>
      <SearchTrigger
        section="event"
        context={{ type: 'event', id: event.id, displayName: removePipes(event.name) }}
        variant="transparent"
        className="px-sm pt-2xs pb-xs"
      />
      {/* A tournament has no box score to name it. */}
      {getTeamsFromEvent(event).length !== 2 && (
        <Heading accessibilityRole="header" aria-level={1} size="md" className="p-md text-center">
          {removePipes(event.name)}
        </Heading>
      )}
      <EventDetailBoxScore event={event} metadata={event.metadata} onSwipe={onSwipe} />
      <LiveMediaSection
        eventId={event.id}
        sportId={event.sportId ?? ''}
        eventName={event.name ?? ''}
        started={Boolean(event.started)}
        metadata={event.metadata}
        competitionId={event.competitionId}
        competitionName={event.competitionName}
      />
    </TeamColorContainerEvent>
  );
});

/**
 * Splits the five colour fields from the props and hands the rest to the navigation. A field added
 * to `teamColorProps` must be named here as well, or it would end up in `nav` and never reach the
 * container.
 */
export function TeamColorPrimaryNav({
  eventName,
  sportId,
  eventDisplayTeam1,
  eventDisplayTeam2,
  competitionType,
  ...nav
}: ReturnType<typeof teamColorProps> & ComponentProps<typeof PagePrimaryNav>) {
  // `nav` is spread last, so a caller can override the dark theme and the bold text.
  return (
    <TeamColorContainerEvent {...{ eventName, sportId, eventDisplayTeam1, eventDisplayTeam2, competitionType }}>
      <PagePrimaryNav forceDarkTheme boldText {...nav} />
    </TeamColorContainerEvent>
  );
}
