import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { millisecondsSince } from '@varantis/platform';
import { BoxScore, type BoxScoreProps } from '@varantis/ui/sbk/BoxScore';
import { useEffect, useEffectEvent, useState } from 'react';
import { SportsbookPerformanceMonitoring } from '../findability';
import { type BoxScoreEvent, buildBoxScore } from '../liveScores/buildBoxScore';
import { useLiveEventData } from '../liveScores/useLiveEventData';
import { getCompetitorsFromEvent } from '../teams/eventTeams';

/** Long enough for a cold start on a slow network: giving up hands the event page to the widget for good. */
const FIRST_SCORE_WAIT_MS = 10_000;

export interface BoxScoreContainerProps extends Omit<BoxScoreProps, 'competitors' | 'eventDetails'> {
  event: BoxScoreEvent & { eventDisplay?: { teams?: string[] | null } | null };
  /** Reports how long the first score of a started event took. */
  trackScoreboardTiming?: boolean;
  displayOnlyWhenLive?: boolean;
  /** True once there is a box score; false when there are no two sides, or a started event's score stays away. */
  onLoad?: (isShown: boolean) => void;
}

function EventBoxScore({ event, trackScoreboardTiming, displayOnlyWhenLive, onLoad, ...look }: BoxScoreContainerProps) {
  const record = useLiveEventData(event);
  const competitors = getCompetitorsFromEvent(
    event.name ?? '',
    event.sportId ?? '',
    event.eventDisplay?.teams ?? [],
    event.competitionType ?? undefined,
  );
  const boxScore = buildBoxScore(event, competitors, record);
  const isShown = competitors.length === 2 && (!displayOnlyWhenLive || !!boxScore.eventDetails?.isLive);
  const isWaiting = isShown && !!event.started && !record;

  const [openedAt] = useState(() => performance.now());
  const [isTimed] = useState(!!event.started);
  const report = useEffectEvent((hasLoaded: boolean) => {
    onLoad?.(hasLoaded);
    if (trackScoreboardTiming && hasLoaded && event.sportId && event.id) {
      SportsbookPerformanceMonitoring.scoreboardLoaded(event.sportId, event.id);
    }
    if (!trackScoreboardTiming || !isTimed || !isShown) return;
    monitoring.captureUserEvent({
      domain: DOMAIN.FINDABILITY,
      metric: 'scoreboard.load',
      value: millisecondsSince(openedAt),
      result: hasLoaded ? 'Success' : 'Failure',
      context: createEventContext({ eventId: event.id, sportId: event.sportId }),
    });
  });
  useEffect(() => {
    if (!isWaiting) return report(isShown);
    const timer = setTimeout(() => report(false), FIRST_SCORE_WAIT_MS);
    return () => clearTimeout(timer);
  }, [isShown, isWaiting]);

  if (!isShown) return null;
  // The teams show at once and the score joins them: no skeleton that would flash for a moment. Without one, there are
  // no periods to turn to.
  return (
    <BoxScore {...boxScore} {...look} disablePagination={look.disablePagination || !boxScore.periodHeaders?.length} />
  );
}

/** The kit's box score of an event, following its live score while the page is in focus. */
export const BoxScoreContainer = (props: BoxScoreContainerProps) => <EventBoxScore key={props.event.id} {...props} />;
