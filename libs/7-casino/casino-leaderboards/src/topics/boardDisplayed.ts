import { createChannel } from '@varantis/core-data-stream';
import { z } from 'zod';

export const leaderboards = createChannel('leaderboards');

/** A board's own page is on show. Apart from the other topics, since the layout around those pages needs no more. */
export const boardDisplayed = leaderboards.topic('board.displayed', { schema: z.object({ boardName: z.string() }) });
