/*
 * Checks the service's answer about favourite games, and gives the topic that passes the list on
 * the same shape for each game.
 */
import { listOf } from '@varantis/core-networking/answers';
import { z } from 'zod';

import { PicturesSchema } from '../gameInfo/schema';

/**
 * A ribbon that fails its check becomes null instead of failing its game.
 */
export const FavoriteGameSchema = z.object({
  gameId: z.string(),
  name: z.string(),
  gameType: z.string(),
  allAssets: PicturesSchema,
  min: z.string().nullish(),
  max: z.string().nullish(),
  ribbon: z.object({ type: z.string(), text: z.string(), colour: z.string() }).nullish().catch(null),
  brandAvailability: z.array(z.object({ brand: z.string(), enabled: z.boolean().nullish() })).nullish(),
});

export const V3FavoriteGamesResponseSchema = z.object({ games: listOf(FavoriteGameSchema) });

export type FavoriteGame = z.output<typeof FavoriteGameSchema>;
