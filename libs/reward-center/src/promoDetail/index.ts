/** The sheet with the details of one promotion. */
export { CollectionPromoRoute, V4PromoDetailSheet, V5PromoDetailSheet } from './PromoDetailRoutes';
