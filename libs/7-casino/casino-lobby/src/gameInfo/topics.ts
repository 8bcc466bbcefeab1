import { createChannel } from '@varantis/core-data-stream';
import { z } from 'zod';

import { GameInfoSchema } from './schema';

const channel = createChannel('casino-game-info');
const gameId = z.object({ gameId: z.string() });
const empty = z.object({});
const mode = z.enum(['real', 'demo']);

/** Opens a game's information over the casino tab. Sticky, since a link comes before the tab has its host. */
export const openRequestedTopic = channel.topic('open.requested', { sticky: true, schema: gameId });
/** Loads a game's record without opening anything, for a page that shows the game itself. */
export const loadRequestedTopic = channel.topic('load.requested', { schema: gameId });
export const retryRequestedTopic = channel.topic('retry.requested', { schema: empty });
export const playRequestedTopic = channel.topic('play.requested', { schema: z.object({ mode }) });
export const favoriteToggleRequestedTopic = channel.topic('favorite-toggle.requested', { schema: empty });
export const closeRequestedTopic = channel.topic('close.requested', { schema: empty });

export const gameLoadedEvent = channel.topic('game.loaded', {
  schema: gameId.extend({ game: GameInfoSchema, timestamp: z.number() }),
});
/** The casino tab's host hands it on to the launcher. */
export const launchRequestedEvent = channel.topic('launch.requested', {
  sticky: true,
  schema: gameId.extend({ correlationId: z.string(), mode, category: z.literal('game-info') }),
});
