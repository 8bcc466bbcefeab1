import { createChannel } from '@varantis/core-data-stream';
import { z } from 'zod';

/** Clock times are UTC: "14:00". A window may pass midnight. */
const Time = z.string().nullish();

const LiveDealerGameSchema = z.object({
  /** In dollars. */
  betLimits: z.object({ max: z.number(), min: z.number(), symbol: z.string() }),
  dealer: z.object({ name: z.string() }).nullable(),
  display: z.string(),
  gameProvider: z.string(),
  gameSubType: z.string().nullable(),
  gameType: z.string(),
  gameTypeUnified: z.string(),
  gameVertical: z.string(),
  language: z.string(),
  name: z.string(),
  open: z.boolean(),
  operationSchedules: z.object({
    type: z.enum(['Bounded', 'Schedule', 'FullTime']),
    value: z
      .object({
        startTime: Time,
        endTime: Time,
        current: z.object({ startTime: Time, endTime: Time, effectiveTo: Time }).nullish(),
        next: z.object({ startTime: Time, endTime: Time, effectiveFrom: Time }).nullish(),
      })
      .nullish(),
  }),
  players: z.number(),
  /** 0 for a table that anybody can join. */
  seats: z.number(),
  /** Numbers of the taken seats, from 0. */
  seatsTaken: z.array(z.number()).nullable(),
  tableId: z.string(),
});
export type LiveDealerGame = z.infer<typeof LiveDealerGameSchema>;

/** By the id under which the casino's tiles know the game, which is not the table's. */
export const LiveDealerGamesMapSchema = z.record(z.string(), LiveDealerGameSchema);
export type LiveDealerGamesMap = z.infer<typeof LiveDealerGamesMapSchema>;

const StatusSchema = z.enum(['loading', 'active', 'error', 'degraded']);
export type LiveDealerStatus = z.infer<typeof StatusSchema>;

const channel = createChannel('live-dealer');

export const liveDealerDataTopic = channel.topic('data', {
  sticky: true,
  schema: z.object({ games: LiveDealerGamesMapSchema }),
});
export const liveDealerEnabledTopic = channel.topic('enabled', {
  sticky: true,
  schema: z.object({ enabled: z.boolean() }),
});
export const liveDealerStatusTopic = channel.topic('status', {
  sticky: true,
  schema: z.object({ status: StatusSchema }),
});
