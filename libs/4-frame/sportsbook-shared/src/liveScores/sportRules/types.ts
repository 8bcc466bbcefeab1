import type { GoalScorers, OnBase } from '@varantis/ui/sbk/EventDetails';
import type { TennisScore } from '@varantis/ui/sbk/Score';
import type { LiveEventData, LiveScoreEntry, Maybe } from '../liveEventData';

export type LiveScore = string | TennisScore | null;

/** The state of play that is particular to a sport. */
export interface PlayDetails {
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

export interface PeriodColumns {
  /** The last period that has a column. */
  reached: number;
  scoreIn: (period: number) => number | undefined;
}

/** All that the app must know of a sport to show its live scores. */
export interface SportRules {
  /** The number of the current period. Missing or 0 before play. */
  period: (record: LiveEventData) => number | undefined;
  /** How many periods a match has without extra time. */
  regulation: (competitionName: string, record: Maybe<LiveEventData>) => number;
  /** The name above a period's column. */
  header: (period: number, competitionName: string, regulation: number) => string;
  /** The current period without its clock: "Q3", "2ND", "Top 5th". Null where `play` tells it in another form. */
  label: ((record: LiveEventData, competitionName: string) => string | undefined) | null;
  /** Period and clock as one text. */
  clock: (record: LiveEventData, competitionName: string) => string | undefined;
  hasGameTime: boolean;
  /** What stands beside a side's name. */
  score: (entry: LiveScoreEntry) => LiveScore;
  periodScores: (entry: Maybe<LiveScoreEntry>, record: Maybe<LiveEventData>) => PeriodColumns | undefined;
  /** The columns after those of the periods. */
  summary: (entry: LiveScoreEntry) => (number | string)[] | undefined;
  play: (record: LiveEventData, gameState: string | undefined) => PlayDetails;
  /** How high the event page's box score is where a swipe turns it to the periods. Null where it shows them at once. */
  pagedHeight: number | null;
  /**
   * How high the box score on a placed bet's card is during play: what the first score brings with it has its place from
   * the start. Null where no score comes.
   */
  cardHeight: number | null;
}

/** With the dots that come with the first score, or the markets would move down by them. */
export const PAGED_HEIGHT = 134;
export const CARD_HEIGHT = 136;
