import type { LiveSport } from '@varantis/core-data-stream/sportsbook';
import { SCORE_UNIT, SPORT } from '@varantis/sportsbook-shared/api';

interface EventSides {
  /** Named first. */
  away: string;
  home: string;
}

/** "123 Bulls at Nets" and "Bulls vs. Nets". Null for an event that isn't a match. */
export function splitEventName(eventName: string | null | undefined): EventSides | null {
  const name = (eventName ?? '').replace(/^\d+ /, '');
  const separator = /\s+(?:at|vs)\.?\s+/i.exec(name);
  if (!separator) return null;
  const away = name.slice(0, separator.index).trim();
  const home = name.slice(separator.index + separator[0].length).trim();
  return away && home ? { away, home } : null;
}

/** One side of an event as the live scores give it. */
interface LiveScoreSide {
  points?: number | null;
  goals?: number | null;
  runs?: number | null;
  gamePoints?: string | null;
}

type ScoreField = keyof LiveScoreSide;

const SCORE_FIELDS: Readonly<Record<string, ScoreField>> = {
  [SPORT.BASEBALL]: SCORE_UNIT.RUNS,
  [SPORT.BASKETBALL]: SCORE_UNIT.POINTS,
  [SPORT.FOOTBALL]: SCORE_UNIT.POINTS,
  [SPORT.HOCKEY]: SCORE_UNIT.GOALS,
  [SPORT.SOCCER]: SCORE_UNIT.GOALS,
  [SPORT.TENNIS]: SCORE_UNIT.GAME_PTS,
} satisfies Record<LiveSport, ScoreField>;

export function getScoreValue(side: LiveScoreSide, sportId: string): number | string | null {
  const field = SCORE_FIELDS[sportId.toLowerCase()];
  return (field ? side[field] : (side.points ?? side.goals ?? side.runs)) ?? null;
}
