/*
 * Defines the notices that pass over the message bus: pushed events on the realtime channel, and
 * two analytics messages whose schemas guard the reserved names. Both test keys with isReserved,
 * but an event loses them quietly while a screen view that has one fails validation.
 */
import { createChannel, Topic } from '@varantis/core-data-stream';
import { z } from 'zod';

const realtime = createChannel('realtime');

export const realtimeW2gReceivedTopic = realtime.topic('w2g.received', {
  schema: z.object({ title: z.string(), message: z.string().optional() }),
});
export const realtimeTrackingCompletedTopic = realtime.topic('tracking.completed', {
  schema: z.object({
    title: z.string(),
    message: z.string().optional(),
    bonusConfigurationId: z.string().optional(),
  }),
});
export const realtimeBonusTerminatedTopic = realtime.topic('bonus.terminated', {
  schema: z.object({ bonusInstanceId: z.number() }),
});
export const realtimeConnectionChangedTopic = realtime.topic('connection.changed', {
  sticky: true,
  schema: z.object({ status: z.enum(['connected', 'disconnected', 'reconnecting']) }),
});

const AnalyticsRecord = z.record(z.string(), z.union([z.string(), z.number(), z.boolean(), z.array(z.string())]));

/** The analytics vendor fills these in itself. */
const isReserved = (key: string) => /^(firebase_|google_|ga_)/i.test(key);

/**
 * A record of ga_id and item comes out with item alone; one without reserved keys is passed on as
 * it is. The check ignores case and looks at the beginning, so GA_id goes too and my_ga_id stays.
 */
export const analyticsEventTopic = new Topic({
  name: 'analytics.event',
  schema: z.object({
    name: z.string().min(1),
    event: AnalyticsRecord.transform((record) =>
      Object.keys(record).some(isReserved)
        ? Object.fromEntries(Object.entries(record).filter(([key]) => !isReserved(key)))
        : record,
    ),
  }),
});

export const analyticsScreenViewTopic = new Topic({
  name: 'analytics.screen_view',
  schema: z.object({
    screen: z.string().min(1),
    screenClass: z.string().min(1).optional(),
    custom: AnalyticsRecord.superRefine((record, context) => {
      // One issue for each reserved key, so a sender learns of them all at once.
      for (const key of Object.keys(record).filter(isReserved)) {
        context.addIssue({
          code: 'custom',
          path: [key],
          message: `Reserved analytics parameter '${key}' is not allowed in custom screen-view properties. Firebase auto-populates reserved (firebase_/google_/ga_) parameters; use the 'screen'/'screenClass' fields instead.`,
        });
      }
    }).optional(),
  }),
});
