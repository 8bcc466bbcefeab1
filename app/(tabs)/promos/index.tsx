export { PromosIndex as default } from '@varantis/app-shell/rewardsPages';
