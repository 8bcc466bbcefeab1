import { z } from 'zod';

export const RibbonSchema = z.object({
  type: z.string(),
  colour: z.string().optional(),
  text: z.string().optional(),
});

/** All that the casino tells about one game, but for its picture. */
export const GameInfoSchema = z.object({
  gameId: z.string(),
  name: z.string(),
  supplierDisplayName: z.string().optional(),
  supplierName: z.string(),
  supplierId: z.string(),
  supplierGameId: z.string(),
  gameType: z.string().transform((type) => type.toLowerCase()),
  featured: z.string(),
  /** HTML. */
  infoPageText: z.string(),
  min: z.string(),
  max: z.string(),
  demoMode: z.boolean(),
  favourite: z.boolean(),
  inMaintenance: z.boolean(),
  jackpotId: z.string().optional(),
  ribbon: RibbonSchema.optional(),
  brandAvailability: z
    .array(
      z.object({
        brand: z.enum(['Varantis Orlenza Online', 'Meridane', 'Quenmark']).optional(),
        enabled: z.boolean().optional(),
      }),
    )
    .optional(),
});

export type GameInfo = z.output<typeof GameInfoSchema>;
