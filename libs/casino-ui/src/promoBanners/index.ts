/** Promotions as plain banners side by side. */
export { CasinoPromoTile, PromotionCarouselComponent } from './PromotionCarousel';
