/** A row of promotion cards, for promotions and leaderboards. */
export {
  CarouselSkeleton,
  PROMO_CAROUSEL_FLIPPER_SLIDE_WIDTH,
  PROMO_CAROUSEL_WEB_CARD_WIDTH,
  PromoCardCarousel,
  useCardHeight,
  usePromoCarouselCardWidth,
  type ViewAllButtonProps,
  ViewAllPillButton,
  ViewAllTextButton,
} from './PromoCardCarousel';
