export { PromoCard } from './PromoCard';
export type { PromoCardAction } from './PromoCardCTA';
