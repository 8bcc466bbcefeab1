export { GamesTab as default } from '@varantis/reward-center/promotions';
