import { z } from 'zod';

import { createChannel } from '../bus/createChannel';

export const geoModalRequestedTopic = createChannel('geo').topic('modalRequested', { schema: z.object({}) });

export const forYouRefreshRequestedTopic = createChannel('forYou').topic('forYou.refreshRequested', {
  schema: z.object({}),
});

export const shopLandingLoadFailedTopic = createChannel('casino-shop').topic('shop.landing.load-failed', {
  schema: z.object({}),
});

export const routeStateTopic = createChannel('route').topic('state', {
  sticky: true,
  schema: z.object({
    pathname: z.string(),
    params: z.record(z.string(), z.union([z.string(), z.array(z.string())]).optional()),
  }),
});

/** A link or a notification is about to open its page: what covers the pages can make way. */
export const linkOpenedTopic = createChannel('route').topic('linkOpened', {
  schema: z.object({
    pathname: z.string(),
    /** Whatever covers the page makes way, since the player has no way to close it first. */
    mustShow: z.boolean().optional(),
  }),
});

export const lobbyReadyTopic = createChannel('casino-lobby').topic('ready', {
  sticky: true,
  schema: z.object({ lobbyType: z.string() }),
});
