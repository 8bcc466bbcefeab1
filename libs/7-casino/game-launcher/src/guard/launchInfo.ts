import { z } from 'zod';

/** By this form of its name a studio's messages are understood. */
const normalizeSupplierName = (name: string): string => name.toLowerCase().replace(/[^a-z0-9]/g, '');

/** What must be known of a game before it opens. */
export const GameInfoResponseSchema = z
  .object({
    gameId: z.union([z.string(), z.number()]).transform(String),
    name: z.string(),
    inMaintenance: z.boolean(),
    supplierName: z.string(),
    gameType: z.string(),
    brandAvailability: z
      .array(
        z.object({
          brand: z.string(),
          enabled: z
            .boolean()
            .nullish()
            .transform((isEnabled) => isEnabled ?? true),
        }),
      )
      .nullish(),
  })
  .transform((info) => ({ ...info, supplierNameNormalized: normalizeSupplierName(info.supplierName) }));

export type GameInfo = z.output<typeof GameInfoResponseSchema>;
