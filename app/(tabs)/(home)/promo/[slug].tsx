export { V4PromoDetailSheet as default } from '@varantis/reward-center/promoDetail';
