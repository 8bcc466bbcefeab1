export { TierListScreen as default } from '@varantis/reward-center/loyalty';
