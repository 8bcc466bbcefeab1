/** A row of promotion cards, for promotions and leaderboards. */
export {
  PROMO_CAROUSEL_FLIPPER_SLIDE_WIDTH,
  PromoCardCarousel,
  useCardHeight,
  type ViewAllButtonProps,
  ViewAllPillButton,
  ViewAllTextButton,
} from './PromoCardCarousel';
