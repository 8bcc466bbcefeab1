export { CasinoBannerPage as default } from '@varantis/app-shell/rewardsPages';
