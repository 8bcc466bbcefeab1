import type { BoxScoreEventDetails } from '@varantis/ui/sbk/BoxScore';
import type { GoalScorers, OnBase } from '@varantis/ui/sbk/EventDetails';
import { SPORT } from '../api/sports';
import { getGameState, getGameTime, HALFTIME } from './clocks';
import { configureCompetitors, inListedOrder, type LiveCompetitor, plainScore } from './competitors';
import { getPeriodValue, type LiveEventData, type Maybe } from './liveEventData';

export const FINAL = 'Final';
/** Laid over the details of a match that was fetched while it was in play. */
export const MATCH_OVER = { isLive: false, gameState: FINAL, hasSGP: false, hasLivestream: false };

export interface LiveEvent {
  id?: Maybe<string>;
  name?: Maybe<string>;
  sportId?: Maybe<string>;
  competitionName?: Maybe<string>;
}

interface LiveEventDetails {
  sport?: string;
  isLive?: boolean;
  startTime?: string;
  gameState?: string;
  gameTime?: string;
  tennisSet?: number;
  tennisGame?: number;
  /** The field position, while it is in the red zone. */
  redZone?: string;
  yardLine?: string;
  downAndDistance?: string;
  onBase?: OnBase;
  batterCount?: { balls: number; strikes: number };
  outs?: number;
  lastScore?: string;
  isSuspended?: boolean;
  goalScorers?: GoalScorers;
}

export type LiveScoreSnapshot = LiveEventDetails & { home?: LiveCompetitor; away?: LiveCompetitor };

interface LiveEventMetadata
  extends
    Pick<LiveEventData, 'redZone' | 'downAndDistance' | 'fieldPosition' | 'lastPlay' | 'suspended'>,
    Pick<NonNullable<LiveEventData['inning']>, 'onBase' | 'count'> {
  awayScorers?: string[];
  homeScorers?: string[];
  awayTeam?: string;
  homeTeam?: string;
}

/** The state of play that is particular to the sport, when the record holds all of it. */
function getLiveEventMetadata(record: Maybe<LiveEventData>, sportId = ''): LiveEventMetadata | null {
  if (!record) return null;
  const { redZone, downAndDistance, fieldPosition, inning, lastPlay, suspended, scores } = record;
  switch (sportId) {
    case SPORT.FOOTBALL:
      return downAndDistance && fieldPosition && redZone != null ? { redZone, downAndDistance, fieldPosition } : null;
    case SPORT.BASEBALL:
      return inning?.onBase && inning.count ? { onBase: inning.onBase, count: inning.count } : null;
    case SPORT.BASKETBALL:
      return lastPlay ? { lastPlay } : null;
    case SPORT.TENNIS:
      return suspended ? { suspended } : null;
    case SPORT.SOCCER: {
      const { scorers: awayScorers = [], team: awayTeam = '' } = scores?.[0] ?? {};
      const { scorers: homeScorers = [], team: homeTeam = '' } = scores?.[1] ?? {};
      return awayScorers.length || homeScorers.length ? { awayScorers, homeScorers, awayTeam, homeTeam } : null;
    }
    default:
      return null;
  }
}

/** `goalScorers` follow the order of the record's entries: hand in `inListedOrder(…)` for the page's. */
export function mapToEventDetails(
  record: Maybe<LiveEventData>,
  sportId: string,
  competitionName?: Maybe<string>,
): LiveEventDetails | undefined {
  if (!record) return undefined;
  const isLive = !record.postMatch && getPeriodValue(record, sportId) > 0;
  const details: LiveEventDetails = { sport: sportId, isLive, startTime: record.startTime };

  if (sportId === SPORT.TENNIS) {
    details.tennisGame = record.currentGame;
    details.tennisSet = record.currentSet;
  } else if (isLive) {
    details.gameState = getGameState(record, sportId, competitionName ?? '');
    if (details.gameState !== HALFTIME) details.gameTime = getGameTime(record, sportId);
  } else if (record.postMatch) {
    details.gameState = FINAL;
  }

  const play = getLiveEventMetadata(record, sportId) ?? {};
  if (play.fieldPosition) {
    if (play.redZone) details.redZone = play.fieldPosition;
    details.yardLine = play.fieldPosition;
    details.downAndDistance = play.downAndDistance;
  }
  if (play.onBase) {
    const { firstBaseOccupied = false, secondBaseOccupied = false, thirdBaseOccupied = false } = play.onBase;
    const { balls = 0, strikes = 0, outs = 0 } = play.count ?? {};
    details.onBase = { first: firstBaseOccupied, second: secondBaseOccupied, third: thirdBaseOccupied };
    details.batterCount = { balls, strikes };
    details.outs = outs;
  }
  if (play.lastPlay && details.gameState !== HALFTIME) details.lastScore = play.lastPlay;
  if (play.suspended) details.isSuspended = true;
  const [first, second] = record.scores ?? [];
  if (play.awayScorers && first && second) {
    details.goalScorers = { competitor1: first.scorers?.join('\n'), competitor2: second.scorers?.join('\n') };
  }
  return details;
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
  if (!liveEventData) return {};
  const sportId = event.sportId ?? '';
  const competitors = configureCompetitors(liveEventData, teams, sportId, event.name);
  if (hideGameStatus) return competitors;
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
  const { sport: _sport, redZone, batterCount, ...same } = details;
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
