/** Every press in the credit shop. Its views publish them, its machines act on them. */
import { createChannel } from '@varantis/core-data-stream';
import { z } from 'zod';

/**
 * All presses share this channel. The first part of a topic's name tells the page: landing,
 * spins-list or redemption.
 */
const shop = createChannel('casino-shop');
/**
 * For presses that say all by their name. They are still sent with an empty object.
 */
const nothing = { schema: z.object({}) };

/**
 * The same values name the kind of bonus when the navigation opens a selection, so a change here
 * has to be made there too.
 */
export const BonusTypeSchema = z.enum(['BONUS_SPINS', 'PICK_AND_WIN']);
export type BonusType = z.infer<typeof BonusTypeSchema>;

export const shopLandingIntroModalDismissed = shop.topic('landing.intro-modal-dismissed', nothing);
export const shopLandingBonusCashSelected = shop.topic('landing.bonus-cash-selected', nothing);
export const shopLandingSpinsSelected = shop.topic('landing.spins-selected', nothing);
export const shopLandingPicksSelected = shop.topic('landing.picks-selected', nothing);
/**
 * Carries the type beside the id, as a featured bonus can be of either kind and the id alone would
 * not tell which.
 */
export const shopLandingFeaturedBonusSelected = shop.topic('landing.featured-bonus-selected', {
  schema: z.object({ type: BonusTypeSchema, id: z.string() }),
});
export const shopLandingMoreVarantisSelected = shop.topic('landing.more-varantis-selected', nothing);

/**
 * The id is a game's id from the list, and it is passed on unchanged as the selection to open.
 */
export const shopSpinsListSpinSelected = shop.topic('spins-list.spin-selected', {
  schema: z.object({ id: z.string() }),
});
/**
 * Acted on only while the list shows its error.
 */
export const shopSpinsListRetryPressed = shop.topic('spins-list.retry-pressed', nothing);
export const shopSpinsListBackPressed = shop.topic('spins-list.back-pressed', nothing);

/**
 * The amount itself identifies the choice here, not an id.
 */
export const shopRedemptionDenominationSelected = shop.topic('redemption.denomination-selected', {
  schema: z.object({ value: z.number() }),
});
export const shopRedemptionSpinsOfferSelected = shop.topic('redemption.spins-offer-selected', {
  schema: z.object({ spinsValue: z.number() }),
});
/**
 * Refers to an offer by its position, so it has a meaning only for the list of offers that was on
 * screen at the press.
 */
export const shopRedemptionPicksOfferSelected = shop.topic('redemption.picks-offer-selected', {
  schema: z.object({ index: z.number() }),
});
/**
 * This press and those after it carry no data, so whoever handles them must already hold what was
 * chosen.
 */
export const shopRedemptionContinuePressed = shop.topic('redemption.continue-pressed', nothing);
export const shopRedemptionReturnPressed = shop.topic('redemption.return-pressed', nothing);
export const shopRedemptionBackToSelectionPressed = shop.topic('redemption.back-to-selection-pressed', nothing);
export const shopRedemptionViewTermsPressed = shop.topic('redemption.view-terms-pressed', nothing);
export const shopRedemptionAcceptTermsPressed = shop.topic('redemption.accept-terms-pressed', nothing);
export const shopRedemptionConfirmPressed = shop.topic('redemption.confirm-pressed', nothing);
export const shopRedemptionRetryPressed = shop.topic('redemption.retry-pressed', nothing);
export const shopRedemptionPlayNowPressed = shop.topic('redemption.play-now-pressed', nothing);
export const shopRedemptionReturnToShopPressed = shop.topic('redemption.return-to-shop-pressed', nothing);
/** After each purchase. */
export const shopRedemptionCompleted = shop.topic('redemption.completed', {
  schema: z.object({ bonusType: BonusTypeSchema, bonusId: z.string(), newBalance: z.number() }),
});
