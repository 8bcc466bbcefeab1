import { listOf } from '@varantis/core-networking/answers';
import { z } from 'zod';

import { PicturesSchema, RibbonSchema } from '../gameInfo/schema';

export const LobbyGameSchema = z.object({
  gameId: z.string(),
  name: z.string(),
  gameType: z.string(),
  supplierName: z.string(),
  supplierDisplayName: z.string().nullish(),
  supplierId: z.string().nullish(),
  /** The picture for rows that have none of their own in `allAssets`. */
  tile: z.string(),
  /** Addresses by kind, such as "SMALL_RECTANGULAR_SLIDER", "TALL_CAROUSEL" or "VIDEO". */
  allAssets: PicturesSchema,
  inMaintenance: z.boolean().nullish(),
  ribbon: RibbonSchema,
  jackpotId: z.string().nullish(),
});

/** A row of the lobby. Its tray says which shape the row has. */
export const GameCollectionSchema = z.object({
  id: z.string(),
  type: z.literal('gameCollection'),
  config: z.object({
    name: z.string(),
    subtitle: z.string().nullish(),
    tray: z.object({
      id: z.string(),
      aspectRatio: z.number(),
      maxSlides: z.number(),
      slidesToShow: z.number(),
    }),
    /** The row begins with these; the collection itself may hold more. */
    games: listOf(LobbyGameSchema),
    /** How many games the collection holds. */
    count: z.union([z.string(), z.number()]).nullish(),
    dataOrigin: z.string().nullish(),
  }),
});

export const LobbyResponseSchema = z.object({
  lobbyType: z.string().nullish().catch(null),
  quicklinks: listOf(z.object({ id: z.string(), title: z.string(), icon: z.string() })).default([]),
  collections: listOf(GameCollectionSchema),
});

export type LobbyGame = z.output<typeof LobbyGameSchema>;
export type GameCollection = z.output<typeof GameCollectionSchema>;
export type Lobby = z.output<typeof LobbyResponseSchema>;
