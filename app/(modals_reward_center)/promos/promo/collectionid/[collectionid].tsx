export { CollectionPromoRoute as default } from '@varantis/reward-center/promoDetail';
