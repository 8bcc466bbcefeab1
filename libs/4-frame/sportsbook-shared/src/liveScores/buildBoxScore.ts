/*
 * Merges an event, its listed competitors and the live feed's record into the props of a box
 * score. The record is first put in the order of the competitors, and later steps rely on that
 * when they pair the two by index. The result takes one of two forms: a plain one with the start
 * time when there is nothing live or finished to show, and a full one with scores, period columns
 * and game state.
 */
import type { BoxScoreCompetitorData, BoxScoreProps } from '@varantis/ui/sbk/BoxScore';
import { enrichCompetitorWithLiveData, getTeamName, inListedOrder, isEventHomeFirst } from './competitors';
import { buildBoxScoreEventDetails, FINAL, type LiveEvent } from './eventDetails';
import type { LiveEventData, Maybe } from './liveEventData';
import {
  deriveActiveColumnIndex,
  extractPeriodScores,
  extractSummaryScores,
  getPeriodHeaders,
  getPeriodsForCompetition,
} from './periods';

export interface BoxScoreEvent extends LiveEvent {
  competitionType?: Maybe<string>;
  startTime?: Maybe<string>;
  started?: Maybe<boolean>;
}

/** The props of the kit's box score, with every live value beside its own team whatever the feed's order. */
export function buildBoxScore(
  event: BoxScoreEvent,
  competitors: readonly BoxScoreCompetitorData[],
  liveEventData: Maybe<LiveEventData>,
): BoxScoreProps {
  const sport = event.sportId ?? '';
  const competition = event.competitionName ?? '';
  // Without this, scores[0] could belong to the second competitor, and the period scores and power
  // play below, which are looked up by index, would land on the wrong team.
  const record = liveEventData && inListedOrder(liveEventData, competitors.map(getTeamName), event.name);
  const details = buildBoxScoreEventDetails(record, sport, competition, event.startTime);
  const props: BoxScoreProps = {
    id: event.id ?? undefined,
    sport,
    competition,
    competitionType: event.competitionType || undefined,
    date: details.startTime,
    isHomeFirst: isEventHomeFirst(event.name),
  };
  // Play that was interrupted is not over, however little of it the feed tells.
  const isLive = details.isLive || (record?.suspended === true && !record.postMatch);
  // Neither live nor finished: the competitors go out untouched, and whether the match is on rests
  // on the event's own started flag.
  if (!record || !(isLive || record.postMatch)) {
    // A match can be in play before its first score arrives, or without any.
    return { ...props, competitors, eventDetails: { startTime: details.startTime, isLive: !!event.started } };
  }

  const sides = competitors.map((competitor, index) => {
    const entry = record.scores?.[index];
    return {
      ...enrichCompetitorWithLiveData(competitor, record, index, sport),
      periodScores: extractPeriodScores(entry, sport, competition, record),
      summaryScores: extractSummaryScores(entry, sport),
    };
  });
  // The longer side decides the number of columns: with 3 and 2 period scores it is 3. The leading
  // 0 covers an empty list of sides, for which Math.max would give -Infinity.
  const periodCount = Math.max(0, ...sides.map(({ periodScores }) => periodScores?.length ?? 0));
  const onPowerPlay = sides.find((_side, index) => record.scores?.[index]?.powerplay);
  // A finished match gets the final label whatever state the feed last gave. In the other branch
  // isLive is set again, because a suspended match counts as live here even when details says
  // otherwise.
  const eventDetails = !isLive
    ? { ...details, isEnded: true, gameState: FINAL }
    : { ...details, isLive, isEnded: false, powerPlay: onPowerPlay && `${getTeamName(onPowerPlay)} Power Play` };
  return {
    ...props,
    competitors: sides,
    eventDetails,
    gameState: eventDetails.gameState,
    periodHeaders: getPeriodHeaders(
      sport,
      competition,
      periodCount,
      getPeriodsForCompetition(competition, sport, record),
    ),
    activeColumnIndex: deriveActiveColumnIndex(record, sport, isLive ? 'live' : 'ended'),
  };
}
