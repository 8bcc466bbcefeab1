/** The sheet with the details of one promotion. */
export { CollectionPromoRoute, HomePromoRoute, V4PromoDetailSheet } from './PromoDetailRoutes';
