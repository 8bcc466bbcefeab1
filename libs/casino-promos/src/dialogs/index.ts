/** What a player is asked and told when a bonus is to be cancelled. */
export {
  formatCurrency,
  PromoCancelConfirmOverlay,
  PromoGenericErrorOverlay,
  PromoNotCancellableOverlay,
} from './overlays';
