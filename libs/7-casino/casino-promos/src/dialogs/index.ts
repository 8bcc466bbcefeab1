/** What a player is asked and told when a bonus is to be cancelled. */
export { PromoCancelConfirmOverlay, PromoGenericErrorOverlay, PromoNotCancellableOverlay } from './overlays';
