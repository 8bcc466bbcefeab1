/*
 * Describes the service's answer and derives the game type that the service, store and section
 * share.
 */
import { listOf } from '@varantis/core-networking/answers';
import { z } from 'zod';

import { PicturesSchema, RibbonSchema } from '../gameInfo/schema';

/**
 * `gameId` and `name` must be there. Most other details may be null or left out, so their readers
 * need a fallback.
 */
const SimilarGameSchema = z.object({
  gameId: z.string(),
  name: z.string(),
  supplierDisplayName: z.string().nullish(),
  supplierName: z.string().nullish(),
  supplierId: z.string().nullish(),
  supplierGameId: z.string().nullish(),
  gameType: z.string().nullish(),
  tile: z.string().nullish(),
  allAssets: PicturesSchema,
  min: z.string().nullish(),
  max: z.string().nullish(),
  demoMode: z.boolean().nullish(),
  favourite: z.boolean().nullish(),
  jackpotId: z.string().nullish(),
  ribbon: RibbonSchema,
});

/**
 * The parsed answer is the list itself, with no object around it.
 */
export const SimilarGamesResponseSchema = listOf(SimilarGameSchema);

export type SimilarGame = z.output<typeof SimilarGameSchema>;
