import type { DetailsProps } from '../../core/Details';
import type { ScoreValue } from '../Score';

export interface EventSide {
  team?: string;
  score?: ScoreValue;
  possession?: boolean;
}

export interface OnBase {
  first?: boolean;
  second?: boolean;
  third?: boolean;
}

/** Each side's scorers, one per line. */
export interface GoalScorers {
  competitor1?: string;
  competitor2?: string;
}

/** What is known of an event and of its state of play. */
export interface EventDetailsData {
  /** Drawn by the event's header, not by the line of details. */
  eventName?: string;
  sport?: string;
  league?: string;
  competition?: string;
  competitionType?: string;
  /** In lists `away` is the first-named team and `home` the second. */
  home?: EventSide;
  away?: EventSide;
  competitor1?: EventSide;
  competitor2?: EventSide;
  isLive?: boolean;
  startTime?: string;
  /** The day of which the start is "Today" or "Tomorrow", by `useToday`. */
  today?: number;
  gameState?: string;
  gameTime?: string;
  tennisSet?: number;
  tennisGame?: number;
  /** The field position while in the red zone, or a flag beside `yardLine`. */
  redZone?: string | boolean;
  yardLine?: string;
  downAndDistance?: string;
  onBase?: OnBase;
  /** As numbers, or written as "2-1". */
  batterCount?: { balls: number; strikes: number } | string;
  outs?: number;
  lastScore?: string;
  isSuspended?: boolean;
  isRainDelayed?: boolean;
  goalScorers?: GoalScorers;
  hasSGP?: boolean;
  hasLivestream?: boolean;
  /** An observable whose fields lie over these; it is watched only while the page is in focus. */
  sync?: unknown;
}

export interface EventDetailsProps extends EventDetailsData, Omit<DetailsProps, 'list'> {}
