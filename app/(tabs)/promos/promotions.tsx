export { PromotionsTab as default } from '@varantis/reward-center/promotions';
