import { z } from 'zod';

export const FavoriteGameSchema = z.object({
  gameId: z.string(),
  name: z.string(),
  gameType: z.string(),
  /** The address of each kind of picture. */
  allAssets: z.record(z.string(), z.string()),
  min: z.string().optional(),
  max: z.string().optional(),
  ribbon: z.object({ type: z.string(), text: z.string(), colour: z.string() }).optional(),
  brandAvailability: z.array(z.object({ brand: z.string(), enabled: z.boolean().optional() })).optional(),
});

export const V3FavoriteGamesResponseSchema = z.object({ games: z.array(FavoriteGameSchema) });

export type FavoriteGame = z.output<typeof FavoriteGameSchema>;
