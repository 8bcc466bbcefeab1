import { withoutNulls } from '@varantis/core-networking/answers';
import { z } from 'zod';

/** A null here says that there is none any more. */
const TELLING = ['price', 'line'];

/**
 * What the price stream says about an event, a market and a selection. A field that is missing keeps the value it had,
 * and so does a flag that is null: to refuse the message for it would drop a suspension.
 */
const messageOf = <Shape extends z.ZodRawShape>(shape: Shape) =>
  z.preprocess(
    (json) =>
      typeof json === 'object' && json !== null
        ? Object.fromEntries(Object.entries(json).filter(([key, field]) => field !== null || TELLING.includes(key)))
        : json,
    z.object(shape),
  );

export const eventPriceMessageSchema = messageOf({
  id: z.string().optional(),
  active: z.boolean().optional(),
  display: z.boolean().optional(),
  started: z.boolean().optional(),
});

export const marketPriceMessageSchema = messageOf({
  active: z.boolean().optional(),
  display: z.boolean().optional(),
  /** The home side's. */
  line: z.number().nullish(),
  /** It stays open when the event starts. */
  tradedInPlay: z.boolean().optional(),
});

/** "N/A" is no value. Refusing it would drop the whole message, and with it a suspension. */
export const pushedDecimalSchema = z.union([z.number(), z.literal('N/A').transform(() => undefined)]);

/** American, decimal and fractional odds. */
export const pushedPriceSchema = z.preprocess(
  withoutNulls,
  z.object({
    a: z.union([z.number(), z.string()]).optional(),
    d: pushedDecimalSchema.optional(),
    f: z.string().optional(),
  }),
);

export const selectionPriceMessageSchema = messageOf({
  active: z.boolean().optional(),
  display: z.boolean().optional(),
  price: pushedPriceSchema.nullish(),
});

export type EventPriceMessage = z.infer<typeof eventPriceMessageSchema>;
export type MarketPriceMessage = z.infer<typeof marketPriceMessageSchema>;
export type SelectionPriceMessage = z.infer<typeof selectionPriceMessageSchema>;
export type PushedPrice = z.infer<typeof pushedPriceSchema>;

type PriceObject =
  | { kind: 'event'; data: EventPriceMessage }
  | { kind: 'market'; data: MarketPriceMessage }
  | { kind: 'selection'; data: SelectionPriceMessage }
  | { kind: 'unknown' };

const KINDS = ['event', 'market', 'selection'] as const;

/** Tells by the number of segments alone what a message is about. */
export function objectTypeIdentifierFromPricingDiffusion(topicPath: string, data?: unknown): PriceObject {
  const segments = topicPath.replace(/^\?/, '').split('/');
  const kind = KINDS[segments.length - (segments.includes('v2') ? 4 : 3)];
  return kind ? ({ kind, data: data ?? {} } as PriceObject) : { kind: 'unknown' };
}
