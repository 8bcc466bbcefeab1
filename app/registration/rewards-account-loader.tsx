export { RewardsAccountLoader as default } from '@varantis/registration/rewards';
