export { RewardsTerms as default } from '@varantis/registration/rewards';
