import { z } from 'zod';

import { RibbonSchema } from '../gameInfo/schema';

const SimilarGameSchema = z.object({
  gameId: z.string(),
  name: z.string(),
  supplierDisplayName: z.string().optional(),
  supplierName: z.string().optional(),
  supplierId: z.string().optional(),
  supplierGameId: z.string().optional(),
  gameType: z.string().optional(),
  tile: z.string().optional(),
  allAssets: z.record(z.string(), z.string()).optional(),
  min: z.string().optional(),
  max: z.string().optional(),
  demoMode: z.boolean().optional(),
  favourite: z.boolean().optional(),
  jackpotId: z.string().optional(),
  ribbon: RibbonSchema.optional(),
});

export const SimilarGamesResponseSchema = z.array(SimilarGameSchema);

export type SimilarGame = z.output<typeof SimilarGameSchema>;
