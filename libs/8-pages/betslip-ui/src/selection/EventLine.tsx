import { MATCH_OVER } from '@varantis/sportsbook-shared/liveScores';
import { configureEventDetails } from '@varantis/sportsbook-shared/markets';
import { useValue } from '@varantis/state';
import { EventDetails } from '@varantis/ui/sbk/EventDetails';
import { useWithTeams } from '@varantis/ui/sbk/Teams';
import { Body } from '@varantis/ui/Typography';
import { type ReactNode, useMemo, useState } from 'react';
import { View } from 'react-native';
import { shortMatchName } from './teamNames';

interface SlipEvent {
  eventId?: string | null;
  eventName?: string | null;
  sportId?: string | null;
  competitionName?: string | null;
  eventStarted?: boolean | null;
  eventStartTime?: string | null;
}

/** The line has room for the score and the clock, not for the last play. The score is followed here already. */
const NO_PROSE = { lastScore: undefined, goalScorers: undefined, sync: undefined };

interface EventLineProps extends SlipEvent {
  /** Stands at the end of the first line. */
  children?: ReactNode;
}

/**
 * The event under a selection: who plays and when, or the score and below it the state of play. That changes with
 * every play, and may be as long as the card is wide.
 */
export function EventLine(props: EventLineProps) {
  const { eventId, eventName, sportId, competitionName, eventStarted, eventStartTime, children } = props;
  const details = useMemo(
    () =>
      configureEventDetails({
        event: {
          id: eventId ?? '',
          name: eventName ?? '',
          sportId: sportId ?? undefined,
          competitionName: competitionName ?? undefined,
          started: eventStarted ?? false,
          startTime: eventStartTime ?? undefined,
        },
        useLivescores: true,
        isAlwaysFollowed: eventStarted === true,
        isLive: eventStarted ?? false,
        useVuiSync: true,
        hideEventName: true,
      }),
    [eventId, eventName, sportId, competitionName, eventStarted, eventStartTime],
  );
  const live = useValue(() => details.sync?.get());
  // A match that has ended stays on the slip until its markets go, and its score may go before.
  const [endedId, setEndedId] = useState<string | null>();
  const isOver = live?.gameState === MATCH_OVER.gameState;
  if (isOver && endedId !== eventId) setEndedId(eventId);
  const hasEnded = isOver || (!live?.isLive && endedId != null && endedId === eventId);
  const name = useWithTeams(() => shortMatchName({ eventName, sportId }, [live?.away?.score, live?.home?.score]));
  const state = (
    <EventDetails
      {...details}
      {...live}
      {...NO_PROSE}
      {...(hasEnded && MATCH_OVER)}
      textSize="body-xs"
      noWrap
      className={eventStarted ? 'max-w-full overflow-hidden' : 'shrink-0'}
    />
  );
  return (
    <View>
      <View className="flex-row gap-2xs">
        <View className="min-h-4 min-w-0 flex-1 flex-row flex-wrap items-center gap-x-2xs">
          <Body size="xs" color="fg-moderate" numberOfLines={1} className="shrink tabular-nums">
            {name}
          </Body>
          {eventStarted ? null : state}
        </View>
        {children}
      </View>
      {eventStarted ? state : null}
    </View>
  );
}
