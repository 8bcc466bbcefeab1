export { LearnTab as default } from '@varantis/reward-center/promotions';
