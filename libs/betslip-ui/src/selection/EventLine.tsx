/*
 * Renders the line under a selection: team names, with scores when known, beside the event's time
 * or state of play. The event's fields are turned into display details once, and live values are
 * laid over them as they change. A separate score subscription tells when the match is over, which
 * then overrides the live state.
 */
import { useLivescoresSubscription } from '@varantis/core-data-stream/sportsbook';
import { configureEventDetails, getTeamsFromEvent } from '@varantis/sportsbook-shared/markets';
import { useValue } from '@varantis/state';
import { EventDetails } from '@varantis/ui/sbk/EventDetails';
import { useWithTeams } from '@varantis/ui/sbk/Teams';
import { Body } from '@varantis/ui/Typography';
import { useMemo } from 'react';
import { View } from 'react-native';
import { resolveTeamAbbreviation } from './teamNames';

/**
 * Any field may be null or missing, so a card can spread its whole selection model into the line;
 * the fallbacks are applied where the details are built.
 */
export interface SlipEvent {
  eventId?: string | null;
  eventName?: string | null;
  sportId?: string | null;
  competitionName?: string | null;
  eventStarted?: boolean | null;
  eventStartTime?: string | null;
}

/** The line has room for the score and the clock, not for the last play. The score is followed here already. */
const NO_PROSE = { lastScore: undefined, goalScorers: undefined, sync: undefined };

/** A match that has ended stays on the slip until its markets go. */
const ENDED = { isLive: false, gameState: 'Final' };

/** The event under a selection: who plays and when, or the score and the state of play. */
export function EventLine({ eventId, eventName, sportId, competitionName, eventStarted, eventStartTime }: SlipEvent) {
  // The dependencies are the single fields, so a new parent object with equal values does not
  // rebuild the details or replace the `sync` source read below.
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
        isAnySport: eventStarted === true,
        isLive: eventStarted ?? false,
        useVuiSync: true,
        hideEventName: true,
      }),
    [eventId, eventName, sportId, competitionName, eventStarted, eventStartTime],
  );
  const live = useValue(() => details.sync?.get());
  const score$ = useLivescoresSubscription({ id: eventId, sportId, started: eventStarted });
  // Compared with true, so a score that has not arrived counts as a match still open.
  const hasEnded = useValue(() => score$.get()?.postMatch === true);
  const name = useWithTeams(() => {
    const event = eventName ?? '';
    const teams = getTeamsFromEvent({ name: event });
    // An event that does not split into exactly two teams keeps its full name and shows no scores
    // here.
    if (teams.length !== 2) return event;
    // Paired with the teams by index: the first name gets the away score, the second the home
    // score. Teams A and B with '3' and '5' in an 'A at B' event read 'A 3 at B 5'.
    const scores = [live?.away?.score, live?.home?.score];
    // Both scores must be strings, or neither is shown. Testing the type rather than the truth
    // keeps '0', and even an empty string, as a score.
    const hasScores = scores.every((score) => typeof score === 'string');
    const sides = teams.map((team, index) => {
      const side = resolveTeamAbbreviation(team, sportId ?? undefined);
      return hasScores ? `${side} ${String(scores[index])}` : side;
    });
    return sides.join(event.includes(' at ') ? ' at ' : ' vs ');
  });
  // The order of the spreads decides: live values replace the static details, `NO_PROSE` blanks
  // fields from both, and `ENDED` comes last to beat a live state. Spreading `false` adds nothing.
  return (
    <View className="min-h-4 flex-row flex-wrap items-center gap-x-2xs">
      <Body size="xs" color="fg-moderate" numberOfLines={1} className="shrink tabular-nums">
        {name}
      </Body>
      <EventDetails
        {...details}
        {...live}
        {...NO_PROSE}
        {...(hasEnded && ENDED)}
        textSize="body-xs"
        noWrap
        className="shrink-0"
      />
    </View>
  );
}
