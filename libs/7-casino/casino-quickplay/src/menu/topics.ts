/*
 * Defines the shape of a quick play game and the messages about the menu: a game selected, a
 * retry, the drawer opened or closed.
 */
import { quickPlayChannel } from '@varantis/core-data-stream';
import { z } from 'zod';

const empty = z.object({});

/**
 * Loose, so fields not listed here survive parsing. The same schema checks the service's answer
 * and the selection message, so a change affects both.
 */
export const QuickPlayGameSchema = z.looseObject({
  gameId: z.string(),
  name: z.string(),
  gameType: z.string(),
  supplierGameId: z.string(),
  supplierName: z.string(),
  tile: z.string(),
  /** Addresses by kind of picture. */
  allAssets: z.record(z.string(), z.string()),
  inMaintenance: z.boolean(),
  supplierId: z.string(),
  supplierDisplayName: z.string().nullish(),
});
export type QuickPlayGame = z.infer<typeof QuickPlayGameSchema>;

export const quickPlayGameSelectedTopic = quickPlayChannel.topic('game.selected', { schema: QuickPlayGameSchema });
export const quickPlayRetryTopic = quickPlayChannel.topic('retry', { schema: empty });
export const quickPlayDrawerOpenedTopic = quickPlayChannel.topic('drawer.opened', { schema: empty });
export const quickPlayDrawerClosedTopic = quickPlayChannel.topic('drawer.closed', { schema: empty });
