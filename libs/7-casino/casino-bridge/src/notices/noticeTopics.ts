/*
 * Carries the player's presses from the views to the machine on one channel. The payloads are
 * empty, because the machine reads what it needs from the store.
 */
import { createChannel } from '@varantis/core-data-stream';
import { z } from 'zod';

const channel = createChannel('casino-w2g');
const empty = z.object({});

/** Of either kind of notice. */
export const w2gDismissedEvent = channel.topic('dismissed', { schema: empty });
export const pwtViewDetailsRequestedEvent = channel.topic('pwt.view-details-requested', { schema: empty });
export const pwtConfirmExitDismissedEvent = channel.topic('pwt.confirm-exit-dismissed', { schema: empty });
export const pwtConfirmExitConfirmedEvent = channel.topic('pwt.confirm-exit-confirmed', { schema: empty });
