/*
 * Joins a live record with its sport's rules into flat details for display. mapToEventDetails does
 * the shared work: it decides whether the match is live, picks the state text and the clock, and
 * adds the sport's own fields of play. On top of it, one function merges in the competitors for a
 * snapshot and another reshapes the fields for the box score. Sides and scorers are read by
 * position, so the order of the record's entries matters to the callers.
 */
import type { BoxScoreEventDetails } from '@varantis/ui/sbk/BoxScore';
import { getGameTime } from './clocks';
import { configureCompetitors, inListedOrder, type LiveCompetitor } from './competitors';
import type { LiveEventData, Maybe } from './liveEventData';
import { getPeriodValue } from './periods';
import { rulesOf } from './sportRules';
import { HALFTIME } from './sportRules/gameClock';
import { plainScore } from './sportRules/scores';
import type { PlayDetails } from './sportRules/types';

export const FINAL = 'Final';
/** Laid over the details of a match that was fetched while it was in play. */
export const MATCH_OVER = { isLive: false, gameState: FINAL, hasSGP: false, hasLivestream: false };

export interface LiveEvent {
  id?: Maybe<string>;
  name?: Maybe<string>;
  sportId?: Maybe<string>;
  competitionName?: Maybe<string>;
}

interface LiveEventDetails extends PlayDetails {
  sport?: string;
  isLive?: boolean;
  startTime?: string;
  gameState?: string;
  gameTime?: string;
}

export type LiveScoreSnapshot = LiveEventDetails & { home?: LiveCompetitor; away?: LiveCompetitor };

/** `goalScorers` follow the order of the record's entries: hand in `inListedOrder(…)` for the page's. */
export function mapToEventDetails(
  record: Maybe<LiveEventData>,
  sportId: string,
  competitionName?: Maybe<string>,
): LiveEventDetails | undefined {
  if (!record) return undefined;
  const { label, play } = rulesOf(sportId);
  // The period is 0 before play, so such a record is neither live nor over and gets no state text
  // below.
  const isLive = !record.postMatch && getPeriodValue(record, sportId) > 0;
  const details: LiveEventDetails = { sport: sportId, isLive, startTime: record.startTime };
  if (label && isLive) {
    details.gameState = label(record, competitionName ?? '');
    // At half time the label says it all, and a clock would add just 00:00.
    if (details.gameState !== HALFTIME) details.gameTime = getGameTime(record, sportId);
  } else if (label && record.postMatch) {
    details.gameState = FINAL;
  }
  // play needs the finished state text, as basketball drops its last play at half time, so this
  // comes after the branches. Its fields are spread last and win over the common ones.
  return { ...details, ...play(record, details.gameState) };
}

export function configureLiveEventDetails({
  event,
  liveEventData,
  teams = [],
  hideGameStatus,
}: {
  event: LiveEvent;
  liveEventData?: Maybe<LiveEventData>;
  teams?: readonly string[];
  hideGameStatus?: boolean;
}): LiveScoreSnapshot {
  // An empty snapshot, not undefined, lets callers read or spread the result without a check.
  if (!liveEventData) return {};
  const sportId = event.sportId ?? '';
  const competitors = configureCompetitors(liveEventData, teams, sportId, event.name);
  if (hideGameStatus) return competitors;
  // The competitors above are matched from the feed's order, but goalScorers follow the entries,
  // so the details need the record in the page's order.
  const record = inListedOrder(liveEventData, teams, event.name);
  return { ...mapToEventDetails(record, sportId, event.competitionName), ...competitors };
}

/**
 * In a box score `home` is the left or upper side, and here it is the record's first entry. Hand in
 * `inListedOrder(…)`, or take `buildBoxScore`, so that scores and scorers stand beside their team.
 */
export function buildBoxScoreEventDetails(
  record: Maybe<LiveEventData>,
  sportId: string,
  competitionName?: Maybe<string>,
  startTime?: Maybe<string>,
): BoxScoreEventDetails {
  const details = mapToEventDetails(record, sportId, competitionName);
  if (!record || !details) return { startTime: startTime ?? undefined };
  // These two change their type on the way: the red zone goes from a field position such as
  // "Harbor 12" to true, and the count from 2 balls and 0 strikes to "2-0".
  const { sport: _sport, redZone, batterCount, ...same } = details;
  // A match that has not begun is not live either, so isEnded also asks for the final text.
  return {
    ...same,
    startTime: details.startTime ?? startTime ?? undefined,
    isEnded: !details.isLive && details.gameState === FINAL,
    redZone: redZone ? true : undefined,
    batterCount: batterCount && `${batterCount.balls}-${batterCount.strikes}`,
    currentPitcher: record.inning?.currentPitcher,
    home: { score: plainScore(record.scores?.[0]) },
    away: { score: plainScore(record.scores?.[1]) },
  };
}
