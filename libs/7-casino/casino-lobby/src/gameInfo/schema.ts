import { withoutNulls } from '@varantis/core-networking/answers';
import { z } from 'zod';

/** One that can't be read is none: no game vanishes for its ribbon. */
export const RibbonSchema = z
  .object({
    type: z.string(),
    colour: z.string().nullish(),
    text: z.string().nullish(),
  })
  .nullish()
  .catch(null);

/** The address of each kind of picture that there is. */
export const PicturesSchema = z.preprocess((json) => withoutNulls(json) ?? {}, z.record(z.string(), z.string()));

/** All that the casino tells about one game, but for its picture. */
export const GameInfoSchema = z.object({
  gameId: z.string(),
  name: z.string(),
  supplierDisplayName: z.string().nullish(),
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
  jackpotId: z.string().nullish(),
  ribbon: RibbonSchema,
  brandAvailability: z
    .array(
      z.object({
        brand: z.enum(['Varantis Orlenza Online', 'Meridane', 'Quenmark']).nullish(),
        enabled: z.boolean().nullish(),
      }),
    )
    .nullish(),
});

export type GameInfo = z.output<typeof GameInfoSchema>;
