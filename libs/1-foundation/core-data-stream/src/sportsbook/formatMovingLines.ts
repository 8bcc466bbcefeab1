/*
 * Checks the compact moving-lines message and turns it into named fields. The schema accepts
 * single-letter keys and price triples; `formatMovingLines` then gives the lines twice, as a list
 * in numeric order and as a map keyed by the line's text. Both hold the same selections.
 */
import { withoutNulls } from '@varantis/core-networking/answers';
import { z } from 'zod';

import { pushedDecimalSchema, type PushedPrice } from './priceMessages';

/**
 * By position: American, decimal and fractional odds, the `a`, `d` and `f` of a pushed price.
 */
const prices = z.tuple([
  z.union([z.number(), z.string()]).nullish(),
  pushedDecimalSchema.nullish(),
  z.string().nullish(),
]);

/** The compact form in which the moving lines of a market are pushed. */
export const movingLinesMessageSchema = z.preprocess(
  withoutNulls,
  z.object({
    active: z.boolean().optional(),
    display: z.boolean().optional(),
    linePrices: z
      .record(
        z.string(),
        z.object({ a: z.boolean().optional(), d: z.boolean().optional(), p: z.record(z.string(), prices).optional() }),
      )
      .optional(),
  }),
);

export type MovingLinesMessage = z.infer<typeof movingLinesMessageSchema>;

interface LineSelection {
  selectionType: string;
  price: PushedPrice;
}

interface LinePriceEntry {
  active: boolean | undefined;
  display: boolean | undefined;
  selections: LineSelection[];
}

interface LinePrice extends LinePriceEntry {
  line: number;
}

export interface MovingLines {
  active: boolean | undefined;
  display: boolean | undefined;
  linePrices?: LinePrice[];
  linePriceMap?: Record<string, LinePriceEntry>;
}

export function formatMovingLines({
  movingLines,
}: {
  movingLines?: MovingLinesMessage | null;
}): MovingLines | undefined {
  if (!movingLines) return undefined;
  const { active, display, linePrices } = movingLines;
  // Without lines both keys stay out; an empty record gives an empty list and an empty map
  // instead.
  if (!linePrices) return { active, display };

  // An entry "2.5" with a true and p { Over: [-110, 1.91, "10/11"] } becomes active true, display
  // undefined and one selection "Over" priced a -110, d 1.91, f "10/11".
  const entries = Object.entries(linePrices).map(([line, entry]): [string, LinePriceEntry] => {
    const selections = Object.entries(entry.p ?? {}).map(([selectionType, [a, d, f]]) => ({
      selectionType,
      price: { a: a ?? undefined, d: d ?? undefined, f: f ?? undefined },
    }));
    return [line, { active: entry.a, display: entry.d, selections }];
  });
  // Sorted as numbers, 9.5 comes before 10.5, which text order would reverse.
  return {
    active,
    display,
    linePrices: entries
      .map(([line, entry]) => ({ line: Number.parseFloat(line), ...entry }))
      .sort((one, other) => one.line - other.line),
    linePriceMap: Object.fromEntries(entries),
  };
}
