export { PromotionsTab as default } from '@varantis/app-shell/rewardsPages';
