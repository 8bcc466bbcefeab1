export { VarantisRewardsOptIn as default } from '@varantis/registration/rewards';
