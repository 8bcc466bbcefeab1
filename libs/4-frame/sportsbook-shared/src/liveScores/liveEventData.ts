import { withoutNulls } from '@varantis/core-networking/answers';
import { z } from 'zod';
import { SPORT } from '../api/sports';

const LiveScoreEntrySchema = z
  .object({
    team: z.string(),
    teamShortCode: z.string(),
    /** "ROLE_HOME" or "ROLE_AWAY". */
    role: z.string(),
    points: z.number(),
    runs: z.number(),
    goals: z.number(),
    possession: z.boolean(),
    powerplay: z.boolean(),
    scorers: z.array(z.string()),
    periods: z.array(z.object({ period: z.number(), score: z.number().optional() })),
    hits: z.number(),
    errors: z.number(),
    /** Games won in each set. */
    setPoints: z.array(z.object({ set: z.number(), points: z.number().optional() })),
    /** Sets won. */
    matchPoints: z.number(),
    gamePoints: z.union([z.string(), z.number()]),
  })
  .partial();

/** What is pushed on an event's live-score topic. The order of `scores` is the feed's, not the page's. */
export const LiveEventDataSchema = z
  .object({
    startTime: z.string(),
    postMatch: z.boolean(),
    gameTime: z.object({ minutes: z.number(), seconds: z.number() }).partial(),
    quarter: z.number(),
    period: z.number(),
    strPeriod: z.string(),
    inning: z
      .object({
        number: z.number(),
        onBase: z
          .object({ firstBaseOccupied: z.boolean(), secondBaseOccupied: z.boolean(), thirdBaseOccupied: z.boolean() })
          .partial(),
        count: z.object({ balls: z.number(), strikes: z.number(), outs: z.number() }).partial(),
        currentPitcher: z.string(),
      })
      .partial(),
    redZone: z.boolean(),
    downAndDistance: z.string(),
    fieldPosition: z.string(),
    lastPlay: z.string(),
    server: z.string(),
    suspended: z.boolean(),
    currentGame: z.number(),
    currentSet: z.number(),
    setsPerMatch: z.number(),
    scores: z.array(LiveScoreEntrySchema),
  })
  .partial();

export type LiveScoreEntry = z.infer<typeof LiveScoreEntrySchema>;
export type LiveEventData = z.infer<typeof LiveEventDataSchema>;
export type GameTime = LiveEventData['gameTime'];
export type Maybe<T> = T | null | undefined;

/** A pushed message as a checked record, in which a null counts as a missing field. Throws for a malformed one. */
export const parseLiveEventData = (message: unknown): LiveEventData => LiveEventDataSchema.parse(withoutNulls(message));

/** The number of the current period, 0 before play. */
export function getPeriodValue(record: Maybe<LiveEventData>, sportId?: Maybe<string>): number {
  switch (sportId) {
    case SPORT.FOOTBALL:
      return record?.quarter ?? 0;
    case SPORT.BASEBALL:
      return record?.inning?.number ?? 0;
    case SPORT.TENNIS:
      return record?.currentSet ?? 0;
    default:
      return record?.period ?? 0;
  }
}
