export { VarantisRewardsScreen as default } from '@varantis/reward-center/loyalty';
