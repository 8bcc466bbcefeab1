/**
 * What the features of the casino's promotions say to each other. Cards, pages and dialogs publish the
 * player's presses here; the features that are mounted act on them.
 */
import { createChannel } from '@varantis/core-data-stream';
import { z } from 'zod';

import { PromoSchema } from '../records';

/**
 * One channel for the topics below. Each schema describes the payload, so a new field has to be
 * added here before publishers and listeners can agree on it.
 */
const promos = createChannel('casino-promos');
/**
 * A press without data still goes out with an object: `{}` fits, undefined doesn't.
 */
const empty = z.object({});
const id = z.string();

export const listLoaded = promos.topic('list.loaded', { schema: z.object({ timestamp: z.number() }) });
/**
 * `bonusInstanceId` may be null or left out, since a promotion has an instance only once the
 * player holds it.
 */
export const listPromoSelected = promos.topic('list.promo-selected', {
  schema: z.object({ promoId: id, title: z.string(), bonusConfigurationId: id, bonusInstanceId: id.nullish() }),
});
export const listHistoryToggled = promos.topic('list.history-toggled', {
  schema: z.object({ showHistory: z.boolean() }),
});
export const listCtaClicked = promos.topic('list.cta-clicked', {
  schema: z.object({ promoId: id, promoTitle: z.string(), promoUid: id }),
});
export const listGameSelected = promos.topic('list.game-selected', {
  schema: z.object({ gameId: id, fromPromo: id }),
});
export const listViewAllClicked = promos.topic('list.view-all-clicked', { schema: empty });

export const optInRequested = promos.topic('opt-in.requested', {
  schema: z.object({ promoId: id, bonusConfigurationId: id }),
});
export const optInClicked = promos.topic('opt-in.clicked', {
  schema: z.object({ bonusConfigurationId: id, title: z.string() }),
});
/**
 * Also emitted by `resumeOutcomes`, for each claim still open after the resume.
 */
export const optInClaiming = promos.topic('opt-in.claiming', { schema: z.object({ bonusConfigurationId: id }) });
/**
 * `tellLateClaim` fills `promoId` with the bonus configuration's id.
 */
export const optInSuccess = promos.topic('opt-in.success', { schema: z.object({ promoId: id, promo: PromoSchema }) });
/**
 * `failureOf` leaves `errorCode` out unless it is a string: `new Error('down')` gives only `{
 * reason: 'down' }`.
 */
export const optInFailed = promos.topic('opt-in.failed', {
  schema: z.object({ promoId: id, reason: z.string(), errorCode: z.string().optional() }),
});
export const optInDismissed = promos.topic('opt-in.dismissed', { schema: empty });
/**
 * The ids are of different kinds: the old bonus is an instance that is held, the new one still a
 * configuration to opt in to.
 */
export const optInCancelAndReplace = promos.topic('opt-in.cancel-and-replace', {
  schema: z.object({ oldBonusInstanceId: id, newBonusConfigurationId: id }),
});
export const optInCancelConfirmed = promos.topic('opt-in.cancel-confirmed', { schema: empty });

export const cancelRequested = promos.topic('cancel.requested', {
  /** In dollars. Null can't be read, and what is left out is none. */
  schema: z.object({
    bonusInstanceId: id,
    title: z.string(),
    bonusFunds: z.number().nullish(),
    bonusWins: z.number().nullish(),
    committedFunds: z.number().nullish(),
    bonusFundsBalance: z.number().optional(),
    committedFundsBalance: z.number().optional(),
  }),
});
/**
 * Names no bonus, so whoever acts on it must have kept the one from `cancel.requested`.
 */
export const cancelConfirmed = promos.topic('cancel.confirmed', { schema: empty });
export const cancelDismissed = promos.topic('cancel.dismissed', { schema: empty });
/**
 * `tellLateCancellation` emits it for both endings, `cancelled` and `over`. It tells that the
 * instance is no longer held, not why.
 */
export const cancelled = promos.topic('cancelled', { schema: z.object({ bonusInstanceId: id }) });

export const detailsViewed = promos.topic('details.viewed', {
  schema: z.object({ promoId: id, title: z.string(), bonusConfigurationId: id }),
});
export const detailsCtaClicked = promos.topic('details.cta-clicked', { schema: z.object({ promoId: id }) });
export const detailsGameSelected = promos.topic('details.game-selected', {
  schema: z.object({ gameId: id, gameName: z.string(), supplierGameId: id, fromPromo: id }),
});
