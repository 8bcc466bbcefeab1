export { HomePromoRoute as default } from '@varantis/reward-center/promoDetail';
