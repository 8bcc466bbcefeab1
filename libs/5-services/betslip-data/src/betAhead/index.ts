import { createPersistentStorage } from '@varantis/storage';
import { z } from 'zod';

// Bets that the player prepares at home and places in a shop, where a barcode stands for the selections.

export const GenerateCodeResponseSchema = z.object({ code: z.string() });

const BarcodeMarketSchema = z.object({
  name: z.string(),
  metadata: z.object({ line: z.number().optional() }).optional(),
  selections: z.array(z.object({ name: z.string(), id: z.string() })).default([]),
});

export const BarcodeResponseSchema = z.object({
  events: z
    .array(
      z.object({
        name: z.string(),
        competitionName: z.string().default(''),
        markets: z.array(BarcodeMarketSchema).default([]),
      }),
    )
    .default([]),
  expiresAt: z.string(),
  barcode: z.string(),
  opportunities: z
    .object({ singles: z.array(z.object({ id: z.string(), requestedLine: z.number().optional() })).default([]) })
    .default({ singles: [] }),
});

/** One row of text for each selection. An event without markets is an odds boost. */
export function deriveBetAheadSelections({ events, opportunities }: z.output<typeof BarcodeResponseSchema>): string[] {
  const lineOf = (selectionId: string) => opportunities.singles.find(({ id }) => id === selectionId)?.requestedLine;
  return events.flatMap((event) => {
    if (event.markets.length === 0) return [[event.competitionName, event.name, 'Odds Boost'].join(' | ')];
    return event.markets.flatMap((market) =>
      market.selections.map((selection) =>
        [event.name, market.name, selection.name, lineOf(selection.id) ?? market.metadata?.line]
          .filter((part) => part !== undefined && part !== '')
          .join(' | '),
      ),
    );
  });
}

/** All but the codes themselves is kept by code: when it ends, its rows, and what its barcode says. */
export interface BetAheadState {
  codes: string[];
  codeExpiry: Record<string, string>;
  codeSelections: Record<string, string[]>;
  barcodes: Record<string, string>;
}

const KEYS = { codes: 'codes', codeExpiry: 'expiry', codeSelections: 'selections', barcodes: 'barcode' } as const;

const storage = createPersistentStorage('bet_ahead_');

/** What can't be read counts as empty. */
async function read<T>(key: string, schema: z.ZodType<T>, empty: T): Promise<T> {
  try {
    const stored: unknown = await storage.get(key);
    return schema.safeParse(JSON.parse(String(stored))).data ?? empty;
  } catch {
    return empty;
  }
}

export async function loadBetAheadState(): Promise<BetAheadState> {
  const byCode = <Schema extends z.ZodType>(value: Schema) => z.record(z.string(), value);
  const [codes, codeExpiry, codeSelections, barcodes] = await Promise.all([
    read(KEYS.codes, z.array(z.string()), []),
    read(KEYS.codeExpiry, byCode(z.string()), {}),
    read(KEYS.codeSelections, byCode(z.array(z.string())), {}),
    read(KEYS.barcodes, byCode(z.string()), {}),
  ]);
  return { codes, codeExpiry, codeSelections, barcodes };
}

/** Never rejects: the codes are still valid in the shop when the device can't keep them. */
export async function saveBetAheadState(state: BetAheadState): Promise<void> {
  const members = Object.entries(KEYS) as [keyof BetAheadState, string][];
  await Promise.allSettled(members.map(async ([member, key]) => storage.set(key, JSON.stringify(state[member]))));
}

/** The newest code comes first. */
export const withBetAheadCode = (
  { codes, codeExpiry, codeSelections, barcodes }: BetAheadState,
  code: string,
  response: z.output<typeof BarcodeResponseSchema>,
): BetAheadState => ({
  codes: [code, ...codes.filter((other) => other !== code)],
  codeExpiry: { ...codeExpiry, [code]: response.expiresAt },
  codeSelections: { ...codeSelections, [code]: deriveBetAheadSelections(response) },
  barcodes: { ...barcodes, [code]: response.barcode },
});
