export { RewardsSignUp as default } from '@varantis/registration/rewards';
