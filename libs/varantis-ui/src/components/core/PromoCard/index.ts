export { PromoCard } from './PromoCard';
export type { PromoCardProps } from './PromoCard';
export { PromoCardContent } from './PromoCardContent';
export { PromoCardCTA } from './PromoCardCTA';
export type { PromoCardAction } from './PromoCardCTA';
export { PromoCardImage } from './PromoCardImage';
export { PromoCardSkeleton, PromoCardSkeletonCTA } from './PromoCardSkeleton';
export { IMAGE_ASPECT_RATIO, promoCardImageFillStyle, promoCardStyles } from './promoCardStyles';
