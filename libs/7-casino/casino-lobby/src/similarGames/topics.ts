/*
 * Declares the requests that the similar games machine listens to. A retry has an empty payload,
 * because the machine remembers the last game.
 */
import { createChannel } from '@varantis/core-data-stream';
import { z } from 'zod';

const channel = createChannel('casino-game-info:similar-games');

export const loadSimilarGamesRequestedTopic = channel.topic('load.requested', {
  schema: z.object({ gameId: z.string(), accountId: z.string().optional() }),
});
export const retrySimilarGamesRequestedTopic = channel.topic('retry.requested', { schema: z.object({}) });
