import { z } from 'zod';

import { RibbonSchema } from '../gameInfo/schema';

export const LobbyGameSchema = z.object({
  gameId: z.string(),
  name: z.string(),
  gameType: z.string(),
  supplierName: z.string(),
  supplierDisplayName: z.string().optional(),
  supplierId: z.string().optional(),
  /** The picture for rows that have none of their own in `allAssets`. */
  tile: z.string(),
  /** Addresses by kind, such as "SMALL_RECTANGULAR_SLIDER", "TALL_CAROUSEL" or "VIDEO". */
  allAssets: z.record(z.string(), z.string()),
  inMaintenance: z.boolean().default(false),
  ribbon: RibbonSchema.optional(),
  jackpotId: z.string().optional(),
});

/** One game that a new version of the service describes otherwise must not take the whole lobby with it. */
const lenientList = <Schema extends z.ZodType>(schema: Schema) =>
  z.array(z.unknown()).transform((entries): z.output<Schema>[] =>
    entries.flatMap((entry) => {
      const { success, data } = schema.safeParse(entry);
      return success ? [data] : [];
    }),
  );

/** A row of the lobby. Its tray says which shape the row has. */
export const GameCollectionSchema = z.object({
  id: z.string(),
  type: z.literal('gameCollection'),
  config: z.object({
    name: z.string(),
    subtitle: z.string().optional(),
    tray: z.object({
      id: z.string(),
      aspectRatio: z.number(),
      maxSlides: z.number(),
      slidesToShow: z.number(),
    }),
    /** The row begins with these; the collection itself may hold more. */
    games: lenientList(LobbyGameSchema),
    /** How many games the collection holds. */
    count: z.string(),
    dataOrigin: z.string(),
  }),
});

export const LobbyResponseSchema = z.object({
  lobbyType: z.string(),
  quicklinks: lenientList(z.object({ id: z.string(), title: z.string(), icon: z.string() })),
  collections: lenientList(GameCollectionSchema),
});

export type LobbyGame = z.output<typeof LobbyGameSchema>;
export type GameCollection = z.output<typeof GameCollectionSchema>;
export type Lobby = z.output<typeof LobbyResponseSchema>;
