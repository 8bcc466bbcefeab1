import { createChannel } from '@varantis/core-data-stream';
import { z } from 'zod';

import { FavoriteGameSchema } from './schema';

const channel = createChannel('favorites');

/** The hearts that are full, with those of changes still on their way. */
export const favoritesChangedTopic = channel.topic('changed', {
  sticky: true,
  schema: z.object({ ids: z.array(z.string()) }),
});
/** The list as the service last gave it. */
export const favoritesGamesTopic = channel.topic('games', {
  sticky: true,
  schema: z.object({ games: z.array(FavoriteGameSchema) }),
});
export const favoritesEnabledTopic = channel.topic('enabled', {
  sticky: true,
  schema: z.object({ enabled: z.boolean() }),
});
/** A press on a game's heart. */
export const favoritesToggleTopic = channel.topic('toggle', { schema: z.object({ gameId: z.string() }) });
