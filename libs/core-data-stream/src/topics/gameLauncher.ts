/*
 * Defines the messages for asking to launch a game and for reporting that one closed, both on one
 * channel and each with a zod schema for its payload.
 */
import { z } from 'zod';

import { createChannel } from '../bus/createChannel';

const channel = createChannel('gameLauncher');

export const launchRequestedTopic = channel.topic('launch.requested', {
  schema: z.object({
    gameId: z.string(),
    mode: z.enum(['real', 'demo']),
    /** The publishing feature, such as "promo-detail" or "quickplay". */
    source: z.string(),
    correlationId: z.string(),
    game_launched_from: z.string().optional(),
    collection_name: z.string().optional(),
    collection_type: z.string().optional(),
    row: z.number().optional(),
    selected_quicklink: z.string().optional(),
    quicklink_position: z.number().optional(),
    target: z.string().optional(),
  }),
});

/**
 * The session id and duration are required here but have no place in a launch request; gameId and
 * correlationId are required in both.
 */
export const gameClosedTopic = channel.topic('game.closed', {
  schema: z.object({
    correlationId: z.string(),
    gameId: z.string(),
    gameSessionId: z.string(),
    sessionDuration: z.number(),
    target: z.string().optional(),
  }),
});
