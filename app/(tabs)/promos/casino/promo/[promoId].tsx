export { CasinoPromoPage as default } from '@varantis/app-shell/rewardsPages';
